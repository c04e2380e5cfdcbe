using System.Runtime.CompilerServices;
using GameUI;
using ZorvPlugin.Focus;

namespace Tour;

// Pointer and keys go through the engine's input, as a player's do. Only scrolling to an element is done by code.
sealed partial class Guide
{
    /// <summary>Taps an element: waits for it, scrolls it into view, taps its middle, lets the screen settle and checks it.</summary>
    /// <param name="within">Looks only below this element, such as a cell.</param>
    /// <param name="index">Which of several matches, in reading order.</param>
    public void Tap(Element what, Element? within = null, int index = 0) => Hold(what, 0, within, index);

    /// <summary>Keeps the pointer down on an element; <paramref name="meanwhile"/> runs just before it is lifted.</summary>
    public void Hold(Element what, float seconds, Element? within = null, int index = 0, Action? meanwhile = null) =>
        PressAndCount(Aim(what, within, index), seconds, meanwhile);

    /// <summary>Taps an element, expects the screen that it opens, and goes back.</summary>
    public void Visit<T>(Element what, Element? within = null) where T : Component
    {
        Tap(what, within);
        Expect<T>();
        Back();
    }

    /// <summary>Taps an element and films what follows at once.</summary>
    public void TapAndFilm(Element what, string name, float seconds)
    {
        Press(Aim(what, null, 0));
        Film(name, seconds);
        Check();
    }

    /// <summary>A player looks at a screen that came by itself before pressing anything.</summary>
    void AwaitPresses() => Until(() => !Input.IgnoresPresses);

    /// <summary>
    /// Where the controls were that have left the picture to a fight. The player remembers them, and a press there does what it did then.
    /// </summary>
    Dictionary<SceneObject, Vector2>? remembered;

    void Remember() => remembered = QuietPage.IsWhole ? null : remembered ?? Tappable().Where(static target => Sight.MayLeave(target.Object)).ToDictionary();

    /// <summary>
    /// Comes to an element, looks at the picture for ten seconds and presses then: with the mouse resting on it or coming from afar, or on
    /// television by keys, with the same rest before the first arrow.
    /// </summary>
    public void TapAtLeisure(Element what, bool rests = true)
    {
        const float leisure = 10;
        var point = Aim(what, null, 0);
        var goal = App.Television && Sight.HitAt(point) is { } hit ? Sight.ControlOf(hit.Object)!.Get<FocusItem>() : null;
        if (!goal)
        {
            Input.Feed(rests ? point : Sight.Picture.Center, held: false);
            Seconds(leisure);
            Press(point);
            Settle();
            return;
        }
        Seconds(leisure);
        while (Remote.CurrentFocusItem != goal)
        {
            if (Remote.CurrentFocusItem is not { } from || Way(goal, Remote.CurrentFocusItems!) is not [var direction, ..])
                throw new WalkFailure($"No arrows lead from {NameOf(Remote.CurrentFocusItem)} to {what}.");
            GoOn(direction);
            if (Remote.CurrentFocusItem == from)
                throw new WalkFailure($"After {leisure} s the arrow {direction} does nothing at {NameOf(from)}.");
        }
        Seconds(leisure);
        if (Remote.CurrentFocusItem != goal)
            throw new WalkFailure($"After {leisure} s the focus has left {what} for {NameOf(Remote.CurrentFocusItem)}.");
        CheckMark(goal, $"after {leisure} s");
        Press(Key.Return);
    }

    /// <summary>Taps a point, counted right and down from the upper left corner in fractions of the picture.</summary>
    public void TapAt(float x, float y)
    {
        AwaitPresses();
        Press(new Vector2(x * App.Width, (1 - y) * App.Height));
        Settle();
    }

    /// <summary>Taps the veil beside a dialog, or a screen that goes on at any tap.</summary>
    public void TapOutside() => TapAt(.01f, .5f);

    public void Drag(Element from, Element to)
    {
        var start = Aim(from, null, 0);
        Drag(start, Sight.AreaOf(Find(to)).Center);
    }

    /// <summary>Drags by pixels, counted right and down.</summary>
    public void Drag(Element from, float right, float down)
    {
        var start = Aim(from, null, 0);
        Drag(start, start + new Vector2(right, -down));
    }

    void Drag(Vector2 start, Vector2 end)
    {
        Swipe(start, end);
        Settle();
    }

    /// <summary>Drags to something that moves, and looks at it before letting go.</summary>
    public void Drag(Vector2 start, Func<Vector2> end, Action look)
    {
        const int steps = 10;
        ForgetMessages();
        for (var i = 0; i <= steps; i++)
        {
            Input.Feed(start + (end() - start) * i / steps, held: true);
            Frames(i is 0 or steps ? 3 : 1);
        }
        look();
        Input.Feed(end(), held: true);
        Frames(1);
        Input.Feed(Input.Pointer, held: false);
        Frames(1);
    }

    /// <summary>Taps a field and replaces what it holds.</summary>
    public void Type(Element field, string text)
    {
        Press(Aim(field, null, 0));
        if (Pointers.Selected is not { } selected || selected.Get<TextInput>() is not { Editing: true })
            throw new WalkFailure($"{field} is no text field, or a tap does not start editing it.");
        Input.Feed(Key.LeftControl, true);
        Strike(Key.A);
        Input.Feed(Key.LeftControl, false);
        Strike(Key.Backspace);
        Input.Feed(text);
        Frames(2);
    }

    public void Press(Key key)
    {
        AwaitPresses();
        ForgetMessages();
        Strike(key);
        Settle();
    }

    /// <summary>Presses the back key, which closes the top screen in both layouts.</summary>
    public void Back()
    {
        Pointers.Selected = null;
        Frames(2);
        Press(Key.Escape);
    }

    /// <summary>Waits for the dialog that shows what the player has received, and closes it. A new hero is greeted first.</summary>
    public void CloseRewards(string? picture = null)
    {
        Seconds(1);
        if (IsOpen<GetHeroBoard>())
            Tap("确定");
        Expect<GetItemDialog>();
        if (picture != null)
            Picture(picture);
        Seconds(1);
        Back();
        ExpectClosed<GetItemDialog>();
    }

    /// <summary>Waits for an element and returns its object.</summary>
    public SceneObject Find(Element what, Element? within = null, int index = 0)
    {
        var scope = within is { } outer ? Find(outer) : null;
        if (what.Object is { } given)
            return given;
        var found = Seek(() => new Sight().Find(what.Word!, scope).ElementAtOrDefault(index), scope);
        if (!found && options.Keys && IsOpen<HookRewardDialog>()) // By keys the player stays in the city long enough to be greeted.
        {
            Back();
            return Find(what, within, index);
        }
        return found ? found
            : throw new WalkFailure($"Nothing in front has the text, name or field {what}{(index > 0 ? $" {index + 1} times" : "")}{(scope ? $" within {within}" : "")}.");
    }

    /// <summary>The first list cell, or other component, of this class that fits; lists are scrolled until it shows.</summary>
    public T Cell<T>(Func<T, bool>? fits = null, [CallerArgumentExpression(nameof(fits))] string what = "") where T : Component
    {
        var found = Seek(() => new Sight().Front.Select(widget => widget.Object.GetAbove<T>()).OfType<T>().Distinct()
            .OrderBy(cell => cell is BaseLoopListItem item ? item.itemIndex : 0)
            .FirstOrDefault(cell => fits?.Invoke(cell) ?? true) is { } cell ? cell.Object : null, null);
        if (!found)
            throw new WalkFailure($"No {typeof(T).Name} in front fits {what}.");
        Reveal(found);
        Frames(2);
        return found.Get<T>()!;
    }

    /// <summary>The cell of a list's entry, counted from 0.</summary>
    public T Cell<T>(int index) where T : BaseLoopListItem => Cell<T>(cell => cell.itemIndex == index, $"the index {index}");

    /// <summary>The cell with a label that contains this text.</summary>
    public T Cell<T>(string part) where T : Component =>
        Cell<T>(cell => cell.Object.GetAllBelow<Text>().Exists(text => Sight.Plain(text.Value).Contains(part)), $"the text \"{part}\"");

    /// <summary>Waits for an object, and pages through the lists in front, which make only the cells near their view.</summary>
    SceneObject? Seek(Func<SceneObject?> find, SceneObject? scope)
    {
        const float beforePaging = 1.5f;
        SceneObject? found = null;
        if (Within(beforePaging, IsThere, framesPerTry: 5))
            return found;
        var lists = new Sight().Front.Select(widget => widget.Object.GetAbove<LoopListContent>()).OfType<LoopListContent>().Distinct();
        foreach (var list in lists.Where(list => !scope || list.Place.IsBelow(scope.Place)).ToList())
        {
            var before = list.BarValue;
            var isVertical = list.listDirection == ListDirection.Vertical;
            var end = Math.Max(0, (isVertical ? list.Object.Rect!.Height : list.Object.Rect!.Width) - list.PanelLength);
            for (var at = 0f; list && at < end + list.PanelLength; at += Math.Max(list.PanelLength, 1))
            {
                list.BarValue = Math.Min(at, end) * (isVertical ? 1 : -1);
                Frames(2);
                if (IsThere())
                    return found;
            }
            list.BarValue = before;
        }
        Within(Patience, IsThere, framesPerTry: 10);
        return found;

        bool IsThere() => found = find();
    }

    /// <summary>The point at which the pointer meets an element, once that is in view and has stopped moving.</summary>
    Vector2 Aim(Element what, Element? within, int index)
    {
        const float longestMove = 1.5f;
        var target = Find(what, within, index);
        var restless = Time.RealNow + longestMove;
        var last = new Vector2(-1, -1);
        var obstacle = "";
        if (Within(Patience, IsReady))
            return last;
        throw new WalkFailure($"{what} can't be tapped: {obstacle}.");

        bool IsReady()
        {
            if ((!target || !target.ActiveInTree) && what.Word is not null)
                target = Find(what, within, index);
            if (!target || !target.ActiveInTree)
            {
                obstacle = "it is switched off";
                return false;
            }
            if (remembered is not null && remembered.TryGetValue(Sight.ControlOf(target) ?? target, out last))
                return true;
            Reveal(target);
            var before = last;
            (last, obstacle) = PointOn(target);
            return obstacle == "" && ((last - before).Length < 1 || Time.RealNow > restless);
        }
    }

    /// <summary>Where to tap an object, and what is in the way there, if anything.</summary>
    static (Vector2 Point, string Obstacle) PointOn(SceneObject target)
    {
        var point = Sight.AreaOf(target).Center;
        var hit = Sight.HitAt(point);
        if (!Pointers.Active || Input.IgnoresPresses)
            return (point, "the interface takes no input");
        if (target.GetAbove<BackGroundRayCast>() is { } building)
            return PointOn(building);
        var control = Sight.ControlOf(target);
        if (hit && Sight.Picture.Contains(point) && hit.Place.IsBelow((control ? control : target).Place))
            return (point, control && control.Get<Control>() is { CanUse: false } ? "it is not usable" : "");

        // A caption may stick out of its button, or be a label of its own that lies on one.
        if (control && control != target && !Sight.FillsPicture(control))
            return PointOn(control);
        if (!Sight.Picture.Contains(point))
            return (point, "it lies outside the picture");
        if (!hit)
            return (point, "nothing takes the pointer at its middle");
        var isCaption = target.Get<Text>() is { } text && new Sight() is var sight && Sight.ControlOf(hit.Object) && sight.OrderOf(hit) < sight.OrderOf(text);
        return (point, isCaption ? "" : $"the pointer meets {Sight.PathOf(hit.Object)} there");
    }

    static (Vector2 Point, string Obstacle) PointOn(BackGroundRayCast building)
    {
        var area = Sight.AreaOf(building.Object);
        foreach (var height in (float[])[.6f, .75f, .45f, .9f])
        {
            var point = new Vector2(area.Center.X, area.Y + area.Height * height);
            var ray = BackGroundMovement.instance!.BgCamera.ScreenRay(point);
            if (!Sight.HitAt(point) && Physics.Cast(ray, out var hit, 1000) && hit.Collider.Object == building.Object)
                return (point, "");
        }
        return (area.Center, "the building is covered or takes no taps");
    }

    /// <summary>Scrolls the views above an object, or the city, until it shows.</summary>
    static void Reveal(SceneObject target)
    {
        if (target.GetAbove<BackGroundRayCast>() is { } building)
            BackGroundMovement.instance!.SetPositionByTarget(building.Place, instant: true);
        foreach (var view in Sight.Ancestors(target).Skip(1).Select(above => above.Get<ScrollView>()).OfType<ScrollView>())
        {
            if (view.Content is not { } content || !target.Place.IsBelow(content))
                continue;
            var seen = Sight.AreaOf(view.Viewport ? view.Viewport.Object : view.Object);
            var whole = Sight.AreaOf(content.Object);
            var area = Sight.AreaOf(target);
            var position = view.Position;
            if (view.Horizontal)
                position.X = Shifted(position.X, area.Center.X - seen.Center.X, area.Width, seen.Width, whole.Width);
            if (view.Vertical)
                position.Y = Shifted(position.Y, area.Center.Y - seen.Center.Y, area.Height, seen.Height, whole.Height);
            if (position != view.Position)
                view.Position = position;
        }

        static float Shifted(float position, float offCentre, float size, float seen, float whole)
        {
            var beyond = Math.Abs(offCentre) - Math.Max(0, seen - size) / 2;
            return beyond < 1 || whole <= seen ? position : Maths.Clamp01(position + MathF.CopySign(beyond, offCentre) / (whole - seen));
        }
    }

    /// <summary>The controls and buildings that the pointer can reach right now, each with a point on it.</summary>
    public static List<(SceneObject Object, Vector2 Point)> Tappable() =>
    [
        .. from target in new Sight().Controls.Select(control => control.Key).Concat(Scenes.FindAll<BackGroundRayCast>().Select(building => building.Object))
           let aim = Sight.FillsPicture(target) && Pointers.Active ? (Point: new Vector2(10, App.Height / 2f), Obstacle: "") : PointOn(target)
           where aim.Obstacle == "" && !Sight.Handlers(target).Any(handler => handler is EmptyButton)
           select (target, aim.Point),
    ];

    // The bare inputs neither wait nor check.
    public void Press(Vector2 point, float seconds = 0, Action? meanwhile = null)
    {
        ForgetMessages();
        Input.Feed(point, held: true);
        Frames(2);
        Seconds(seconds);
        meanwhile?.Invoke();
        Input.Feed(point, held: false);
        Frames(1);
    }

    public void Swipe(Vector2 start, Vector2 end)
    {
        const int steps = 15;
        ForgetMessages();
        for (var i = 0; i <= steps; i++)
        {
            Input.Feed(start + (end - start) * i / steps, held: true);
            Frames(i is 0 or steps ? 6 : 1);
        }
        Input.Feed(end, held: false);
        Frames(1);
    }

    public void Strike(Key key)
    {
        Input.Feed(key, held: true);
        Frames(1);
        Input.Feed(key, held: false);
        Frames(1);
    }

    /// <summary>An earlier toast must not pass for the answer to the next input.</summary>
    void ForgetMessages()
    {
        messages.Clear();
        if (Scenes.Find<TextTip>())
            TextTip.Close();
    }
}
