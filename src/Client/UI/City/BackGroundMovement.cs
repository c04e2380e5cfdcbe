using System.Collections;

namespace GameUI;

/// <summary>
/// The wide city behind the main screen. It slides under the finger, glides on, and a short tap enters the building under it.
/// A position is a fraction of the way from the left edge to the right one.
/// </summary>
public sealed class BackGroundMovement : Singleton<BackGroundMovement>
{
    /// <summary>Positions that differ by less than this count as equal.</summary>
    const float Near = .0001f;
    const float IntroSeconds = 1.6f, TapLength = 1000, WheelStep = 160;

    /// <summary>A press that moves farther up or down than this many pixels is no tap either, though the city stands still.</summary>
    const float TapHeight = 30;

    /// <summary>The scroll position, kept while the city is unloaded. It is negative until the city is first created.</summary>
    static float cachedPosition = -1;

    public ParallaxLayerDef[] Layers = [];
    public Camera BgCamera;

    /// <summary>The edges of the city.</summary>
    public Place LeftAchor;
    public Place RightAnchor;
    public Place TVLeftAnchor;
    public Place TVRightAnchor;
    public SceneObject? tipObject;

    /// <summary>The target scroll position, from 0 to 1.</summary>
    public float Position = .5f;
    public float MoveRate = 1;

    /// <summary>The smoothing times in seconds during a drag and after it.</summary>
    public float SmoothTime = .05f;
    public float InertiaTime = .3f;
    public float Inertia = 10;

    /// <summary>The speed of moves that code starts, in positions per second.</summary>
    public float SetMoveSpeed = 1.5f;

    /// <summary>A press that moves farther than this many pixels is a drag.</summary>
    public float MoveTolerance = 2;

    /// <summary>The still picture that is shown while something covers the city.</summary>
    public SceneObject menuBG;
    public SceneObject? effMenu;

    /// <summary>The tweens of the intro that plays after the login.</summary>
    public List<Tween> Twns = [];

    /// <summary>Buildings that can be brought to the middle by name.</summary>
    public List<Place> MenuLists = [];

    readonly Dictionary<string, Place> menus = [];
    bool isMoving, isButtonDown, setPos;
    float startInputPos, startHeight, lastInputPos, velocity, inertiaVelocity, currentPosition, leftBound, rightBound;
    Ray tempRay;
    Action? onDone;

    /// <summary>Whether the intro has finished. Clear it to play the intro again.</summary>
    public bool IsTweenPlayed { get; set; }

    /// <summary>Called each time the intro finishes.</summary>
    public Action? TweenOnDone { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var def in Layers)
            def.Layer.Def = def;
        if (App.Television)
            (LeftAchor, RightAnchor) = (TVLeftAnchor, TVRightAnchor);
        foreach (var menu in MenuLists)
            menus.Add(menu.Object.Name, menu);
        if (cachedPosition < 0)
            cachedPosition = Position;
        else
            Position = cachedPosition;
        currentPosition = Position;
    }

    protected override void OnStarted()
    {
        if (AdjustBoundByScreen())
            SetBackGroundPosition(currentPosition);
    }

    protected override void OnDestroyed()
    {
        if (cachedPosition >= 0)
            cachedPosition = Position;
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        Place.LocalPosition = Vector3.Zero;
        Follow();
        if (IsCovered)
        {
            isButtonDown = isMoving = false;
            ShowMenuBG(true);
            return;
        }
        ShowMenuBG(false);
        if (setPos)
            return;
        if (Input.Wheel != 0 && CanTouch)
            MoveByDistance(-Input.Wheel * WheelStep);
        if (Input.PointerPressed && CanTouch)
            StartMove();
        if (isButtonDown)
            Move();
        if (Input.PointerReleased && isButtonDown)
            EndMove();
    }

    /// <summary>Nothing of the city is drawn while a fight fills the picture.</summary>
    protected override void OnLateFrame() => BgCamera.Active = !Game.QarnCamera.Instance || !Game.QarnCamera.Instance.Cam.Active;

    static bool IsCovered => !MenuBackGroundCamera.instance || !MainUICamera.instance.UICamera.Active ||
        UI.Dialog.CurrentMenu != UIType.Dialog_MainMenu_Main || UI.Dialog.CurrentDialog != UIType.None;

    static bool CanTouch => MainUICamera.instance.IsEnableTouchUI && !MainUICamera.instance.IfTouchUI() &&
        MainUICamera.instance.UICamera.ScreenToViewport(Input.Pointer) is { X: > 0 and < 1, Y: > 0 and < 1 };

    void Follow()
    {
        var distance = MathF.Abs(Position - currentPosition);
        if (distance > Near)
        {
            if (setPos)
                currentPosition = Maths.MoveTowards(currentPosition, Position, SetMoveSpeed * Time.RealDelta);
            else
                currentPosition = Maths.Smooth(currentPosition, Position, ref velocity, isButtonDown ? SmoothTime : InertiaTime);
            SetBackGroundPosition(currentPosition);
            return;
        }
        currentPosition = Position;
        velocity = 0;
        setPos = false;
        SetBackGroundPosition(currentPosition);
        var done = onDone;
        onDone = null;
        done?.Invoke();
    }

    static float PointerX => Math.Clamp(Input.Pointer.X, 0, App.Width);

    void StartMove()
    {
        Position = currentPosition;
        startInputPos = lastInputPos = PointerX;
        startHeight = Input.Pointer.Y;
        isButtonDown = true;
        velocity = inertiaVelocity = 0;
        tempRay = BgCamera.ScreenRay(Input.Pointer);
    }

    void Move()
    {
        var x = PointerX;
        isMoving |= MathF.Abs(x - startInputPos) > MoveTolerance;
        var distance = MoveRate * (x - lastInputPos) * (MainUICamera.instance.UIWidth / App.Width);
        if (Time.RealDelta > 0)
        {
            var speed = distance / Time.RealDelta;
            inertiaVelocity = inertiaVelocity == 0 ? speed : (inertiaVelocity + speed) / 2;
        }
        if (distance == 0)
            return;
        lastInputPos = x;
        MoveByDistance(-distance);
    }

    void EndMove()
    {
        isButtonDown = false;
        if (isMoving)
        {
            isMoving = false;
            MoveByDistance(-inertiaVelocity * Inertia);
        }
        else if (!Pointers.IsStray && MathF.Abs(Input.Pointer.Y - startHeight) <= TapHeight
            && Physics.Cast(tempRay, out var hit, TapLength) && hit.Collider.Object.Get<BackGroundRayCast>() is { } building)
            building.Enter();
    }

    /// <summary>Moves the view by pixels.</summary>
    public void MoveByDistance(float distance)
    {
        if (rightBound != leftBound)
            Position = Maths.Clamp01(Position + distance / (rightBound - leftBound));
    }

    /// <summary>
    /// Jumps or glides to a position. <paramref name="onDone"/> is called on arrival, together with the callbacks of interrupted
    /// moves.
    /// </summary>
    public void SetPosition(float position, bool instant, Action? onDone = null)
    {
        Position = Maths.Clamp01(position);
        if (instant)
            Arrive(onDone);
        else
            Go(onDone);
    }

    /// <summary>
    /// Centres the view on a part of the city and returns an estimate of the duration. Before the intro has finished it does
    /// nothing and returns 0.
    /// </summary>
    public float SetPositionByTarget(Place target, bool instant, Action? onDone = null)
    {
        var above = target.Parent ? target.Parent.Object.GetAbove<ParallaxLayer>(hidden: true) : null;
        if (!IsTweenPlayed || !above || above.Def is not { } layer)
            return 0;
        Position = currentPosition;
        MoveByDistance(Place.ToLocal(target.Position).X / layer.Speed);
        if (instant)
        {
            Arrive(onDone);
            return 0;
        }
        Go(onDone);
        return MathF.Abs(currentPosition - Position) / layer.Speed;
    }

    public void SetTargetPostionByName(string name)
    {
        if (menus.TryGetValue(name, out var target))
            SetPositionByTarget(target, true);
        else
            Log.Error("Func Name Not Found : " + name);
    }

    void Arrive(Action? onDone)
    {
        currentPosition = Position;
        SetBackGroundPosition(currentPosition);
        onDone?.Invoke();
    }

    void Go(Action? onDone)
    {
        setPos = true;
        this.onDone += onDone;
    }

    public void SetBackGroundPosition(float position)
    {
        position = Maths.Clamp01(position);
        foreach (var def in Layers)
            def.Layer.SetPosition(leftBound, rightBound, position, def.Speed);
    }

    /// <summary>Computes the scroll range and returns whether it has changed.</summary>
    bool AdjustBoundByScreen()
    {
        var left = LeftAchor.LocalPosition.X - RootX(0);
        var right = RightAnchor.LocalPosition.X - RootX(App.Width);
        if (left == leftBound && right == rightBound)
            return false;
        (leftBound, rightBound) = (left, right);
        return true;
    }

    float RootX(float screenX) => Place.ToLocal(BgCamera.ScreenToWorld(new(screenX, 0, 0))).X;

    /// <summary>Plays the intro once after each login. <paramref name="onDone"/> is called when it begins.</summary>
    public void TweenStartPlay(Action? onDone)
    {
        if (IsTweenPlayed)
            return;
        if (UIInfo.IsFirstEnterMain && !Client.Script.IsScriptRunning)
        {
            AudioController.Instance.PlayUISfx(AudioName.Music_Noise);
            UIInfo.IsFirstEnterMain = false;
        }
        StartRoutine(Open(onDone));
    }

    IEnumerator Open(Action? onDone)
    {
        SetPosition(.5f, true);
        foreach (var tween in Twns)
            if (tween)
            {
                tween.Reset();
                tween.Play();
            }
        yield return Wait.EndOfFrame;
        onDone?.Invoke();
        yield return Wait.Seconds(IntroSeconds);
        IsTweenPlayed = true;
        TweenOnDone?.Invoke();
        MainUICamera.instance.EnableTouchUI(true);
    }

    /// <summary>A handler for <see cref="ModDialog.OnShow"/> that starts the intro.</summary>
    public void OnShow(UIStack last, UIStack now)
    {
        if (now.Menu == UIType.Dialog_MainMenu_Main)
            TweenStartPlay(null);
    }

    /// <summary>Shows the still picture in place of the city, or the city again.</summary>
    public void ShowMenuBG(bool isShow)
    {
        if (menuBG.Active == isShow)
            return;
        menuBG.Active = isShow;
        ShowAll(!isShow);
        if (effMenu)
            effMenu.Active = !isShow;
    }

    public void ShowAll(bool isShow)
    {
        foreach (var def in Layers)
            def.Layer.Object.Active = isShow;
    }

    public void HideTipObject()
    {
        if (tipObject)
            tipObject.Active = false;
    }
}
