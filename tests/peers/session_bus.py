"""A session bus of the test's own, with mocks of the desktop's services: notes, a file chooser and a motor. With the
argument "bare" nobody is on it. Each call is noted with its method and arguments.

The chooser answers {"response": 0, "uris": [...]} as it is told. Told {"dismisses": true}, the player closes each note.
"""
import json
import subprocess
import threading

import dbus
import dbus.mainloop.glib
import dbus.service
from dbusmock import DBusMockObject
from gi.repository import GLib

from peer import ARGUMENTS, FOLDER, note, run_until_the_test_ends

(FOLDER / "bus.conf").write_text(f"""<busconfig><listen>unix:path={FOLDER}/bus</listen><policy context="default">
    <allow send_destination="*"/><allow receive_sender="*"/><allow own="*"/></policy></busconfig>""")
daemon = subprocess.Popen(["dbus-daemon", "--print-address", f"--config-file={FOLDER}/bus.conf"],
                          stdin=subprocess.DEVNULL, stdout=subprocess.PIPE, text=True)
address = daemon.stdout.readline().strip()
bus = dbus.bus.BusConnection(address, mainloop=dbus.mainloop.glib.DBusGMainLoop())


def told():
    return json.loads((FOLDER / "told").read_text())


def mock(name, path, interface=None):
    return DBusMockObject(dbus.service.BusName(name, bus), path, interface or name, {}, logfile="/dev/null")


def respond(path, answer):
    response = dbus.lowlevel.SignalMessage(path, "org.freedesktop.portal.Request", "Response")
    response.append(answer["response"], {"uris": dbus.Array(answer["uris"], "s")}, signature="ua{sv}")
    bus.send_message(response)


def hear(_, call):
    if isinstance(call, dbus.lowlevel.MethodCallMessage):
        note(method=call.get_member(), signature=call.get_signature(), arguments=call.get_args_list())
        if call.get_member() == "OpenFile":
            respond("/request/of_somebody_else", {"response": 1, "uris": []})
            GLib.idle_add(respond, "/request/1", told())
        if call.get_member() == "Notify" and told().get("dismisses"):
            GLib.idle_add(notes.EmitSignal, "", "NotificationClosed", "uu", [notes.next_id, 2])
    return dbus.lowlevel.HANDLER_RESULT_NOT_YET_HANDLED


if "bare" not in ARGUMENTS:
    notes = mock("org.freedesktop.Notifications", "/org/freedesktop/Notifications")
    notes.AddTemplate("notification_daemon", {})
    chooser = mock("org.freedesktop.portal.Desktop", "/org/freedesktop/portal/desktop",
                   "org.freedesktop.portal.FileChooser")
    chooser.AddMethod("", "OpenFile", "ssa{sv}", "o", "ret = '/request/1'")
    motor = mock("org.sigxcpu.Feedback", "/org/sigxcpu/Feedback")
    motor.AddMethod("", "TriggerFeedback", "ssa{sv}i", "u", "ret = 1")
    bus.add_message_filter(hear)

threading.Thread(target=GLib.MainLoop().run, daemon=True).start()
run_until_the_test_ends(address)
daemon.terminate()
daemon.wait()
