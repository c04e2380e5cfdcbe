/*
 * Moves a hero's icon by a state that callers set and OnFrame acts on once a frame. CheckIconData
 * has to come first, since the flight to the list reads the hero's data; then SetIconParent,
 * FollowMouse or FlyOut starts a movement. Letting go of a followed icon turns following into
 * flying out, which ends with the icon destroying itself. The icons share the board's inMove flag,
 * raised during flights and lowered on arrival or destruction.
 */
namespace GameUI;

/// <summary>A hero's icon on the formation board. It flies into its slot, follows the pointer, or flies back to the list and fades.</summary>
public sealed class HeroIconFlyItem : Component
{
    enum State
    {
        None,
        FlyingIn,
        Resting,
        FlyingOut,
        Following,
    }

    /// <summary>Distances from the slot, in the icon's own pixels, at which it lights the slot and snaps into it.</summary>
    const float LightDistance = 20, SnapDistance = 2;

    public CommonHeroIconBase heroIcon;
    public Group canThis;

    /// <summary>The smoothing time of a flight into a slot, in seconds.</summary>
    public float flyTime = .1f;

    State iconState;
    Vector3 vSpeed;
    Place? iniParent;
    bool isInMovePanel = true;
    bool isShowLight;

    static FightPrepareBoard Board => FightPrepareBoard.instance!;

    public FightHeroData data { get; private set; }

    /// <summary>The icon's slot, or -1 before it has one.</summary>
    public int teamIndex { get; private set; } = -1;

    public void CheckIconData(FightHeroData data)
    {
        this.data = data;
        var hero = data.heroInfo;
        var fight = FightPrepareBoard.FightClass;
        heroIcon.SetData(hero);
        if (fight == FightPrepareClass.Conquest)
            heroIcon.SetHP(hero.ConquestLife);
        heroIcon.MarkBusy(fight == FightPrepareClass.ImmortalTask && (hero.IsInHook || hero.IsWorking));
        Place.LocalScale = Vector3.One;
    }

    /// <param name="isInMovePanel">The icon flies above the board instead of inside its slot.</param>
    public void SetIconParent(int index, bool isInMovePanel)
    {
        teamIndex = index;
        this.isInMovePanel = isInMovePanel;
        iniParent = Board.commonSelectPos[index];
        iconState = State.FlyingIn;
    }

    public void FollowMouse()
    {
        isInMovePanel = true;
        iconState = State.Following;
    }

    public void FlyOut()
    {
        isInMovePanel = true;
        iconState = State.FlyingOut;
        // An icon that never got a slot still has -1 and leaves the team as it is.
        if (teamIndex >= 0)
            Board.RemoveTeamMember(teamIndex);
    }

    protected override void OnFrame()
    {
        switch (iconState)
        {
            case State.Following: FollowPointer(); break;
            case State.FlyingOut: FlyToList(); break;
            case State.FlyingIn: FlyToSlot(iniParent!); break;
        }
        // Only the flight to the list lowers the alpha here, so reaching 0 marks its end.
        if (canThis.Alpha <= 0)
        {
            Board.inMove = false;
            Object.Destroy();
            return;
        }
        // A resting icon belongs to its slot; a moving one hangs there only if SetIconParent was
        // told so.
        var parent = iconState != State.Resting && isInMovePanel ? Board.moveParent : iniParent;
        if (Place.Parent != parent)
            Place.SetParent(parent);
    }

    void FollowPointer()
    {
        // A drop on a slot calls SetIconParent, which ends this state, so an icon still following
        // after the release goes back to the list.
        if (!Input.PointerHeld)
        {
            Board.movingIcon = null;
            FlyOut();
        }
        else if (Pointers.TryFind(Board.moveParent, Input.Pointer, UI.Ins.Camera, out var point))
        {
            Place.Position = Board.moveParent.ToWorld(point);
        }
    }

    void FlyToList()
    {
        Board.inMove = true;
        // Without a visible list entry to aim at, the icon drifts left by its own width per
        // second.
        if (data.listGO && data.listGO.ActiveInTree)
            Glide(data.listGO.Place.Position, 2 * flyTime);
        else
            Place.LocalPosition -= Vector3.Right * (Object.Rect!.Width * Time.RealDelta);
        // With flyTime .1 the alpha falls by 5.5 a second, so a full icon is gone after about 0.18
        // seconds.
        canThis.Alpha -= Time.RealDelta * 1.1f / (2 * flyTime);
    }

    void FlyToSlot(Place anchor)
    {
        // Exact equality works because the snap below copies the anchor's position; the icon then
        // comes to rest on the next frame.
        if (Place.Position == anchor.Position)
        {
            iconState = State.Resting;
            isInMovePanel = true;
            isShowLight = Board.inMove = false;
            return;
        }
        Board.inMove = true;
        Glide(anchor.Position, flyTime);
        var away = Place.Position - anchor.Position;
        var distance = MathF.Max(MathF.Abs(away.X), MathF.Abs(away.Y)) / Place.WorldScale.X;
        if (distance < SnapDistance)
            Place.Position = anchor.Position;
        if (distance < LightDistance && !isShowLight)
            Board.ShowTeamLight(teamIndex);
        // Remembers that the slot was lit, so that the light is triggered once per approach and
        // not on each frame.
        isShowLight = distance < LightDistance;
    }

    void Glide(Vector3 to, float time) => Place.Position = Maths.Smooth(Place.Position, to, ref vSpeed, time, step: Time.RealDelta);
}
