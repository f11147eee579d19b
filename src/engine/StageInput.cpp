// How fingers, the mouse and keys reach the nodes of a stage.
#include "engine/Log.h"
#include "engine/ScrollView.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"

namespace Tavrine::Engine {

namespace {

// A finger may tremble this far and still press. On a phone-sized window this is about a millimetre.
constexpr float DragThreshold = 24;

template <class Condition>
Node* NearestAbove(Node* node, Condition condition) {
    while (node && !condition(*node)) node = node->Parent();
    return node;
}

Node* PressTarget(Node* hit) {
    return NearestAbove(hit, [](Node& node) { return node.TakesPresses; });
}

bool IsBelowOrSame(const Node* node, const Node* ancestor) {
    while (node && node != ancestor) node = node->Parent();
    return node != nullptr;
}

}  // namespace

void Stage::PointerDown(Vec2 at) {
    events.push_back({InputEvent::DOWN, at});
}
void Stage::PointerMove(Vec2 to) {
    events.push_back({InputEvent::MOVE, to});
}
void Stage::PointerUp() {
    events.push_back({InputEvent::UP});
}
void Stage::PointerCancel() {
    events.push_back({InputEvent::CANCEL});
}
void Stage::Wheel(Vec2 at, float units) {
    events.push_back({InputEvent::WHEEL, at, units});
}
void Stage::KeyDown(const KeyPress& key) {
    events.push_back({.Kind = InputEvent::KEY_DOWN, .Key = key});
}
void Stage::KeyUp(KEY key) {
    events.push_back({.Kind = InputEvent::KEY_UP, .Key = {.Key = key}});
}
void Stage::Key(const KeyPress& key) {
    KeyDown(key);
    KeyUp(key.Key);
}
void Stage::Type(const std::string& text) {
    events.push_back({.Kind = InputEvent::TEXT, .Text = text});
}

void Stage::TakeInput() {
    keysDown.clear();
    if (!touches.empty()) {
        const bool over = touches[0].Phase == Touch::PHASE::ENDED || touches[0].Phase == Touch::PHASE::CANCELLED;
        if (over) {
            touches.clear();
        } else {
            touches[0].Phase = Touch::PHASE::STATIONARY;
        }
    }
    bool newPhase = false;
    while (!events.empty()) {
        const bool edge = events.front().Kind == InputEvent::DOWN || events.front().Kind == InputEvent::UP ||
                          events.front().Kind == InputEvent::CANCEL;
        if (edge && newPhase) break;  // its beginning and its end each have a frame of their own
        newPhase = newPhase || edge;
        const InputEvent event = std::move(events.front());
        events.pop_front();
        Guarded([&] { Handle(event); });
    }
    if (!touches.empty() || !keysDown.empty() || isKeyHeld) lastPress = now;
}

void Stage::Handle(const InputEvent& event) {
    switch (event.Kind) {
        case InputEvent::DOWN:
            BeginPress(event.At);
            break;
        case InputEvent::MOVE:
            MovePointer(event.At);
            break;
        case InputEvent::UP:
            EndPress(false);
            break;
        case InputEvent::CANCEL:
            EndPress(true);
            break;
        case InputEvent::WHEEL:
            NearestAbove(HitTest(event.At), [&](Node& node) { return node.OnWheel(event.Units); });
            MovePointer(event.At);  // something else lies under it now
            break;
        case InputEvent::KEY_DOWN:
            isKeyHeld = true;
            HandleKey(event.Key);
            break;
        case InputEvent::KEY_UP:
            isKeyHeld = false;
            if (event.Key.Key == pressingKey) EndKeyPress(false);
            break;
        case InputEvent::TEXT:
            if (focus) focus->OnText(event.Text);
            break;
    }
}

void Stage::BeginPress(Vec2 at) {
    EndPress(true);  // one whose end never came
    byKeyboard = false;
    MovePointer(at);
    pointer = {at, at, {}};
    touches = {{Touch::PHASE::BEGAN, at, at}};
    hit = HitTest(at);
    Node* target = PressTarget(hit.Get());
    pressed = target;
    if (focus && focus.Get() != target) SetFocus(nullptr);
    if (target) target->OnPointerDown(pointer);
}

void Stage::MovePointer(Vec2 to) {
    pointer.Step = to - pointer.Position;
    pointer.Position = to;
    const bool held = !touches.empty() && touches[0].Phase < Touch::PHASE::ENDED;
    if (held) {
        touches[0].Position = to;
        if (touches[0].Phase == Touch::PHASE::STATIONARY) touches[0].Phase = Touch::PHASE::MOVED;
    }

    Node* target = PressTarget(HitTest(to));
    if (under.Get() != target) {
        const Ref<Node> left = std::exchange(under, Ref<Node>(target));
        if (left) left->OnPointerExit(pointer);
        if (under) under->OnPointerEnter(pointer);
    }

    if (!held) return;
    const Vec2 way = to - pointer.Start;
    if (!dragging && way.x * way.x + way.y * way.y > DragThreshold * DragThreshold) {
        dragging = true;
        dragged = NearestAbove(hit.Get(), [](Node& node) { return node.TakesDrags; });
        if (!dragged) return;
        if (pressed && pressed.Get() != dragged.Get()) pressed->OnPressTaken(pointer);
        if (dragged) dragged->OnBeginDrag(pointer);
    }
    if (dragged) dragged->OnDrag(pointer);
}

void Stage::EndPress(bool cancelled) {
    if (touches.empty() || touches[0].Phase >= Touch::PHASE::ENDED) return;
    touches[0].Phase = cancelled ? Touch::PHASE::CANCELLED : Touch::PHASE::ENDED;
    const Ref<Node> target = std::exchange(pressed, {});
    const Ref<Node> mover = std::exchange(dragged, {});
    dragging = false;
    if (target && !cancelled && !mover && under.Get() == target.Get()) RememberClick(*target);
    if (target && cancelled) target->OnPressTaken(pointer);
    if (target) target->OnPointerUp(pointer);
    if (mover) mover->OnEndDrag(pointer);
}

static Pointer MiddleOf(const Node& node) {
    const Vec2 middle = node.ToStage(node.ActualSize() * 0.5f);
    return {middle, middle, {}};
}

void Stage::SendPointerDown(Node& node) {
    node.OnPointerDown(MiddleOf(node));
}
void Stage::SendPointerUp(Node& node) {
    node.OnPointerUp(MiddleOf(node));
}

void Stage::Tap(Node& node) {
    PointerDown(MiddleOf(node).Position);
    PointerUp();
    Pass(2 / 60.0f);
}

// ---- What lies under a point

Node* Stage::HitTest(Vec2 at) const {
    return HitTest(*root, at, {StageWidth, StageHeight});
}

Node* Stage::HitTest(Node& node, Vec2 inParent, Vec2 parentSize) const {
    if (!node.IsOn()) return nullptr;
    const Vec2 local = node.parent ? node.FromParent(inParent, parentSize) : inParent;
    const Box box = node.Rect.In(parentSize);
    const bool inside = Box{0, 0, box.width, box.height}.Contains(local);
    if (node.Clips && !inside) return nullptr;
    for (size_t i = node.children.size(); i-- > 0;) {
        if (Node* hit = HitTest(*node.children[i], local, {box.width, box.height})) return hit;
    }
    return inside && node.Solid && node.IsHit(local) ? &node : nullptr;
}

// ---- Keys

static bool IsScrolledAway(const Node& node) {
    return NearestAbove(node.Parent(), [middle = MiddleOf(node).Position](Node& above) {
        return above.TakesDrags && above.Clips && !above.Contains(middle);
    });
}

static void Reveal(const Node& node) {
    NearestAbove(node.Parent(), [&](Node& above) {
        auto* list = dynamic_cast<ScrollView*>(&above);
        if (list) list->Reveal(node);
        return false;
    });
}

bool Stage::WentDown(KEY key) const {
    return std::ranges::count(keysDown, key, &KeyPress::Key) > 0;
}

bool Stage::WentDown(char letter) const {
    return std::ranges::count(keysDown, letter, &KeyPress::Letter) > 0;
}

void Stage::SetFocus(Node* node) {
    if (focus.Get() == node) return;
    const Ref<Node> left = std::exchange(focus, Ref<Node>(node));
    if (left) left->OnFocus(false);
    if (focus) focus->OnFocus(true);
}

void Stage::HandleKey(const KeyPress& key) {
    if (!key.Repeated) keysDown.push_back(key);
    KeepFocusInReach();
    if (focus && !IsReachable(*focus)) SetFocus(nullptr);  // an alert has come over a field that was clicked into
    const auto takesKey = [&](Node& node) { return node.OnKey(key); };
    if (NearestAbove(focus.Get(), takesKey)) return;
    const bool moves = key.Key == KEY::TAB || (key.Key >= KEY::LEFT && key.Key <= KEY::DOWN);
    if (key.Repeated && !moves && key.Key < KEY::HOME) return;
    switch (key.Key) {
        case KEY::ENTER:
        case KEY::SPACE:
            byKeyboard = true;
            if (!focus && MoveFocus(key) > 1) break;  // the player has to see first which one it would press
            if (focus && IsScrolledAway(*focus)) {
                Reveal(*focus);  // nothing is pressed unseen
            } else {
                BeginKeyPress(key.Key, focus.Get());
            }
            break;
        case KEY::ESCAPE:
            BeginKeyPress(key.Key, TopmostReachable([](const Node& node) { return node.Dismisses; }));
            break;
        case KEY::OTHER:
        case KEY::HOME:
        case KEY::END:
        case KEY::PAGE_UP:
        case KEY::PAGE_DOWN:
            NearestAbove(TopmostReachable([](const Node& node) { return node.TakesDrags && node.Clips; }), takesKey);
            break;
        default:
            if (moves) MoveFocus(key);
            break;
    }
}

// A key holds its button down for as long as it is held itself.
void Stage::BeginKeyPress(KEY key, Node* node) {
    if (!node || pressedByKey) return;
    pressingKey = key;
    pressedByKey = node;
    SendPointerDown(*node);
}

void Stage::EndKeyPress(bool cancelled) {
    const Ref<Node> target = std::exchange(pressedByKey, {});
    if (target && cancelled) target->OnPressTaken(MiddleOf(*target));
    if (target) SendPointerUp(*target);
}

// What a finger could press: it is on the stage, and nothing solid covers its middle. A row that has been scrolled out
// of its list counts as well, as long as one can reach the list.
bool Stage::IsReachable(const Node& node) const {
    const Node* seen = &node;
    for (const Node* above = node.Parent(); above; above = above->Parent()) {
        if (above->TakesDrags && above->Clips && !above->Contains(MiddleOf(*seen).Position)) seen = above;
    }
    const Vec2 middle = MiddleOf(*seen).Position;
    return node.IsOn() && root->Contains(middle) && IsBelowOrSame(HitTest(middle), seen);
}

std::vector<Node*> Stage::Reachable(const std::function<bool(const Node&)>& wanted) const {
    std::vector<Node*> found;
    const std::function<void(Node&)> look = [&](Node& node) {
        if (!node.IsOn()) return;
        if (wanted(node) && IsReachable(node)) found.push_back(&node);
        for (Node* child : node.Children()) look(*child);
    };
    look(*root);
    return found;
}

Node* Stage::TopmostReachable(const std::function<bool(const Node&)>& wanted) const {
    const std::vector<Node*> found = Reachable(wanted);
    return found.empty() ? nullptr : found.back();
}

struct Span {
    float Low, High;

    float Middle() const { return (Low + High) / 2; }
};

// Of a node on the stage, in the direction of an arrow key.
static Span SpanTowards(KEY key, const Node& node) {
    const Vec2 low = node.ToStage({0, 0}), high = node.ToStage(node.ActualSize());
    if (key == KEY::UP) return {low.y, high.y};
    if (key == KEY::RIGHT) return {low.x, high.x};
    return key == KEY::DOWN ? Span{-high.y, -low.y} : Span{-high.x, -low.x};
}

// The button in which another one lies, such as the row around a trash can.
static Node* ButtonAround(const Node& node) {
    return NearestAbove(node.Parent(), [](Node& above) { return above.Focusable; });
}

// The nearest one in that direction, among those in the button `around` or, if that is null, in none: each lies beyond
// the middle of the other. For a button and the one around it, one of the two is enough. A gap to the side counts three
// times, and what is farther to the side than ahead lies elsewhere.
static Node* NearestTowards(KEY key, const Node& start, const std::vector<Node*>& nodes, const Node* around) {
    const KEY across = key == KEY::UP || key == KEY::DOWN ? KEY::RIGHT : KEY::UP;
    const Span from = SpanTowards(key, start), fromSide = SpanTowards(across, start);
    Node* best = nullptr;
    float least = 0;
    for (Node* node : nodes) {
        if (ButtonAround(*node) != around) continue;
        const Span to = SpanTowards(key, *node), side = SpanTowards(across, *node);
        if (to.Low <= from.Middle() && node != ButtonAround(start)) continue;
        if (from.High >= to.Middle() && around != &start) continue;
        const float ahead = to.Middle() - from.Middle();
        const float gap = std::max({0.0f, side.Low - fromSide.High, fromSide.Low - side.High});
        const float distance = ahead + 3 * gap + std::abs(side.Middle() - fromSide.Middle()) / 3;
        if (gap > ahead || (best && distance >= least)) continue;
        best = node;
        least = distance;
    }
    return best;
}

// Also the row around a button: it is there when the button has gone. Nobody wants to return to a way back.
void Stage::RememberPlace(Node& place) {
    if (place.Dismisses) return;
    if (Node* around = ButtonAround(place)) RememberPlace(*around);
    std::erase_if(places, [&](const Ref<Node>& other) { return !other || other.Get() == &place; });
    places.emplace_back(&place);
}

// Whoever clicks something has moved on from all that is in reach beside it.
void Stage::RememberClick(Node& target) {
    if (!target.Focusable || target.TakesText || target.Dismisses) return;
    std::erase_if(places, [this](const Ref<Node>& place) { return !place || IsReachable(*place); });
    RememberPlace(target);
}

// Where the player was, or the obvious button of what is on top.
Node* Stage::PlaceToBegin() {
    std::erase_if(places, [](const Ref<Node>& place) { return !place; });
    for (size_t i = places.size(); i-- > 0;) {
        Node* place = places[i].Get();
        if (!place->Focusable || !IsReachable(*place)) continue;
        places.resize(i);
        return place;
    }
    return TopmostReachable([](const Node& node) { return node.Focusable && node.FocusedFirst; });
}

void Stage::KeepFocusInReach() {
    if (!byKeyboard || (focus && IsReachable(*focus))) return;
    if (focus) RememberPlace(*focus);
    SetFocus(IsInTransit() ? nullptr : PlaceToBegin());  // what leaves still covers where the keyboard was
}

Node* Stage::FocusIn(const Node& area) const {
    if (IsBelowOrSame(focus.Get(), &area)) return focus.Get();
    for (size_t i = places.size(); i-- > 0;) {
        if (IsBelowOrSame(places[i].Get(), &area)) return places[i].Get();
    }
    return nullptr;
}

void Stage::MoveFocusPast(const Node& control) {
    const std::vector<Node*> nodes = Reachable([](const Node& node) { return node.Focusable; });
    const auto isInside = [&](const Node* node) { return IsBelowOrSame(node, &control); };
    const auto next = std::find_if(nodes.rbegin(), nodes.rend(), isInside).base();
    if (next == nodes.begin() || next == nodes.end()) return;
    byKeyboard = true;
    SetFocus(*next);
    Reveal(**next);
}

// Returns among how many nodes it had the choice.
size_t Stage::MoveFocus(const KeyPress& key) {
    byKeyboard = true;
    // It also goes on from a button that can't be pressed any more.
    const auto isStop = [this](const Node& node) { return node.Focusable || &node == focus.Get(); };
    const std::vector<Node*> nodes = Reachable(isStop);
    if (nodes.empty()) return 0;
    const auto current = std::find(nodes.begin(), nodes.end(), focus.Get());
    Node* next = nullptr;
    if (current == nodes.end()) {
        if (IsInTransit()) return nodes.size();  // its place is still on its way
        next = PlaceToBegin();
        if (!next) next = nodes.front();
    } else if (key.Key == KEY::TAB) {
        const size_t count = nodes.size(), index = current - nodes.begin();
        next = nodes[(index + (key.Shift ? count - 1 : 1)) % count];
    } else {
        // A button in another one is found only from that one, and only where nothing else lies in that direction.
        next = NearestTowards(key.Key, **current, nodes, nullptr);
        if (!next) next = NearestTowards(key.Key, **current, nodes, *current);
    }
    if (next) {
        SetFocus(next);
        Reveal(*next);
    }
    return nodes.size();
}

}  // namespace Tavrine::Engine
