/*
 * Connects to the session bus through libdbus and translates between JSON and D-Bus messages. On
 * the way out the signature and the values are walked side by side, since JSON alone can't tell an
 * INT32 from a UINT32; on the way in the types come from the message itself. The constructor opens
 * and registers the connection that the methods share. Call waits for its answer, Tell asks for
 * none, and NextSignal gives out only the signal that ListenFor named last. Errors that the
 * library reports become exceptions through Failure.
 */
#include "services/desktop/SessionBus.h"

#include <dbus/dbus.h>

#include <stdexcept>

#include "core/UserFolders.h"
#include "core/text/Letters.h"

namespace Tavrine {

using nlohmann::json;

namespace {

constexpr SessionBus::Service BUS = {DBUS_SERVICE_DBUS, DBUS_PATH_DBUS, DBUS_INTERFACE_DBUS};

using Message = std::unique_ptr<DBusMessage, void (*)(DBusMessage*)>;

// The library wants an error initialised before use and freed after it. Throw copies the text into
// the exception before the destructor frees it; message is null while no error is set.
struct Failure : DBusError {
    Failure() { dbus_error_init(this); }
    ~Failure() { dbus_error_free(this); }
    [[noreturn]] void Throw() const { throw std::runtime_error(message ? message : "The session bus has failed."); }
};

// The library would start a bus of its own where it finds none, and nobody would be on it.
std::string Address() {
    // With a runtime folder of /run/user/1000 this is unix:path=/run/user/1000/bus, where systemd
    // puts the user's bus.
    const std::string usual = "unix:path=" + UserFolders::Variable("XDG_RUNTIME_DIR", "") + "/bus";
    return UserFolders::Variable("DBUS_SESSION_BUS_ADDRESS", usual);
}

// ---- Values into a message

void Write(DBusMessageIter& into, const DBusSignatureIter& type, const json& value);

// The values drive the loop, so there must be one for each type. The iterator is a copy, and
// stepping it leaves the caller's where it was.
void WriteAll(DBusMessageIter& into, DBusSignatureIter type, const json& values) {
    for (const json& value : values) {
        Write(into, type, value);
        dbus_signature_iter_next(&type);
    }
}

void WriteAll(DBusMessageIter& into, const std::string& signature, const json& values) {
    DBusSignatureIter type;
    dbus_signature_iter_init(&type, signature.c_str());
    WriteAll(into, type, values);
}

void WriteContainer(DBusMessageIter& into, int kind, const DBusSignatureIter& type, const json& value) {
    DBusMessageIter inside;
    if (kind == DBUS_TYPE_VARIANT) {
        // A variant carries its own signature inside the message, so its type comes from the value
        // and not from the outer signature.
        const std::string signature = value.at(0);
        dbus_message_iter_open_container(&into, kind, signature.c_str(), &inside);
        WriteAll(inside, signature, json::array({value.at(1)}));
    } else {
        DBusSignatureIter inner;
        dbus_signature_iter_recurse(&type, &inner);
        // The library allocates this text, hence dbus_free. Only an array has to name its element
        // type on opening, which also gives an empty array its type; a structure or a dictionary
        // entry must pass null.
        const std::unique_ptr<char, void (*)(void*)> element(dbus_signature_iter_get_signature(&inner), dbus_free);
        dbus_message_iter_open_container(&into, kind, kind == DBUS_TYPE_ARRAY ? element.get() : nullptr, &inside);
        // Under a{sv}, an object {"desktop-entry": ["s", "x"]} becomes the pair ["desktop-entry",
        // ["s", "x"]]. That is written as a dictionary entry: first the key as a text, then the
        // inner pair as a variant that holds the text x.
        if (value.is_object()) {
            for (const auto& [key, entry] : value.items()) Write(inside, inner, json::array({key, entry}));
        } else if (kind == DBUS_TYPE_ARRAY) {
            for (const json& entry : value) Write(inside, inner, entry);
        } else {
            WriteAll(inside, inner, value);
        }
    }
    dbus_message_iter_close_container(&into, &inside);
}

void Write(DBusMessageIter& into, const DBusSignatureIter& type, const json& value) {
    const int kind = dbus_signature_iter_get_current_type(&type);
    if (dbus_type_is_container(kind)) return WriteContainer(into, kind, type, value);
    // The library ends the program over a text that is no UTF-8.
    std::string text = value.is_string() ? Letters::Encode(Letters::Decode(value.get<std::string>())) : "";
    if (!dbus_validate_utf8(text.c_str(), nullptr)) throw std::runtime_error("A text is no UTF-8.");
    DBusBasicValue basic = {.str = text.data()};
    // Apart from texts, only 32-bit integers are written. A -1 passes through uint32_t as
    // 4294967295, which has the same bits, and an INT32 is read as -1 again at the other end.
    if (kind == DBUS_TYPE_INT32 || kind == DBUS_TYPE_UINT32) basic.u32 = value.get<uint32_t>();
    dbus_message_iter_append_basic(&into, kind, &basic);
}

Message MethodCall(const SessionBus::Service& service, const char* method, const char* signature, const json& values) {
    Message call(dbus_message_new_method_call(service.Name, service.Path, service.Interface, method),
                 dbus_message_unref);
    DBusMessageIter into;
    dbus_message_iter_init_append(call.get(), &into);
    WriteAll(into, signature, values);
    return call;
}

// ---- And out of one. What the game has no use for is null.

json ReadAll(DBusMessageIter& from);

json Read(DBusMessageIter& from) {
    const int kind = dbus_message_iter_get_arg_type(&from);
    if (dbus_type_is_container(kind)) {
        DBusMessageIter inside;
        dbus_message_iter_recurse(&from, &inside);
        // A dictionary is an array of entries, so its first element gives it away. An empty one
        // has no element to look at and comes out as an empty list.
        const bool isDictionary = dbus_message_iter_get_arg_type(&inside) == DBUS_TYPE_DICT_ENTRY;
        const json values = ReadAll(inside);
        if (!isDictionary) return kind == DBUS_TYPE_VARIANT ? values.at(0) : values;
        json dictionary;
        // Keys have to be texts; with another kind get throws.
        for (const json& entry : values) dictionary[entry[0].get<std::string>()] = entry[1];
        return dictionary;
    }
    const bool isText = kind == DBUS_TYPE_STRING || kind == DBUS_TYPE_OBJECT_PATH;
    // A D-Bus boolean is 32 bits wide here and comes out as the number 0 or 1, not as true or
    // false.
    if (!isText && kind != DBUS_TYPE_UINT32 && kind != DBUS_TYPE_BOOLEAN) return nullptr;
    DBusBasicValue basic;
    dbus_message_iter_get_basic(&from, &basic);
    return isText ? json(basic.str) : json(basic.u32);
}

json ReadAll(DBusMessageIter& from) {
    json values = json::array();
    for (; dbus_message_iter_get_arg_type(&from) != DBUS_TYPE_INVALID; dbus_message_iter_next(&from)) {
        values.push_back(Read(from));
    }
    return values;
}

json ValuesOf(const Message& message) {
    DBusMessageIter from;
    dbus_message_iter_init(message.get(), &from);
    return ReadAll(from);
}

}  // namespace

SessionBus::SessionBus() {
    dbus_threads_init_default();
    Failure failure;
    // A private connection, because one that the library shares must not be closed by its users,
    // and the deleter below closes this one with the last copy of the SessionBus.
    DBusConnection* opened = dbus_connection_open_private(Address().c_str(), &failure);
    if (!opened) failure.Throw();
    connection = {opened, [](DBusConnection* ended) {
                      dbus_connection_close(ended);
                      dbus_connection_unref(ended);
                  }};
    // The bus accepts no other call before this one. If it fails, the member already owns the
    // connection, so the exception closes it.
    if (!dbus_bus_register(opened, &failure)) failure.Throw();
}

// Blocks until the answer, an error or the library's usual time-out. An error sent as the answer
// also leaves reply null and throws. Signals that arrive meanwhile stay queued for NextSignal.
json SessionBus::Call(const Service& service, const char* method, const char* signature, const json& values) {
    Failure failure;
    const Message call = MethodCall(service, method, signature, values);
    const Message reply(
        dbus_connection_send_with_reply_and_block(connection.get(), call.get(), DBUS_TIMEOUT_USE_DEFAULT, &failure),
        dbus_message_unref);
    if (!reply) failure.Throw();
    return ValuesOf(reply);
}

void SessionBus::Tell(const Service& service, const char* method, const char* signature, const json& values) {
    const Message call = MethodCall(service, method, signature, values);
    dbus_message_set_no_reply(call.get(), true);
    // This only queues the message; the next line sends what it can without waiting.
    dbus_connection_send(connection.get(), call.get(), nullptr);
    dbus_connection_read_write_dispatch(connection.get(), 0);  // which also drops an answer that came all the same
}

bool SessionBus::IsRunning(const Service& service) {
    return Call(BUS, "NameHasOwner", "s", json::array({service.Name})).at(0) != 0;
}

bool SessionBus::CanBeStarted(const Service& service) {
    return std::ranges::count(Call(BUS, "ListActivatableNames", "", json::array()).at(0), json(service.Name)) > 0;
}

void SessionBus::ListenFor(const std::string& interface, const std::string& signal) {
    // Only one signal is awaited at a time. After a second call the bus still sends the earlier
    // one, but NextSignal drops it.
    awaitedInterface = interface;
    awaitedSignal = signal;
    Call(BUS, "AddMatch", "s", json::array({"type=signal,interface=" + interface + ",member=" + signal}));
}

std::optional<SessionBus::Signal> SessionBus::NextSignal(std::chrono::milliseconds patience) {
    // Something may have been queued during a Call, and waiting for fresh data would hold it back,
    // so the wait is only for an empty queue. Reading returns false when the connection has ended.
    if (dbus_connection_get_dispatch_status(connection.get()) != DBUS_DISPATCH_DATA_REMAINS &&
        !dbus_connection_read_write(connection.get(), static_cast<int>(patience.count()))) {
        throw std::runtime_error("The session bus is gone.");
    }
    // Whatever else is in the queue is taken out and dropped. The wait isn't repeated, so an
    // unrelated message can end it early with nothing; callers ask again in a loop, as Show does.
    while (const Message message{dbus_connection_pop_message(connection.get()), dbus_message_unref}) {
        if (!dbus_message_is_signal(message.get(), awaitedInterface.c_str(), awaitedSignal.c_str())) continue;
        return Signal{dbus_message_get_path(message.get()), ValuesOf(message)};
    }
    return std::nullopt;
}

}  // namespace Tavrine
