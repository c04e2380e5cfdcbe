namespace GameUI;

/// <summary>What somebody says at a step of a tutorial. Beside fighters the line takes less room and stands where it hides none of them.</summary>
public sealed class GuideTalk : Component
{
    /// <summary>The width of the line with its speaker, the height of his bubble, and how much narrower and smaller they are beside fighters.</summary>
    const float LineWidth = 1032, BubbleHeight = 260, Narrower = 212, SizeBesideFighters = .48f;

    static readonly Vector3 cameraPos = new(0, 4, 18);

    public StoryContent Left;
    public StoryContent Right;

    /// <summary>The line of somebody who is seen behind it, and the tip that points at him.</summary>
    public StoryContent Seen;
    public RectPlace traTip;

    /// <summary>Lies over the bubble, for the focus.</summary>
    public RectPlace mark;

    HelpParams step;
    StoryContent? speaking;
    bool isBesideFighters;

    /// <summary>The place that the line glides to, as a share of the screen.</summary>
    Vector2 aim;

    StoryContent[] Sides => [Left, Right, Seen];
    RectPlace Line => (RectPlace)Place;

    /// <summary>The lower right end of the line, in the world, if the button that skips it is to hang there: in the upper half of the screen, and beside fighters.</summary>
    internal Vector3? SkipCorner
    {
        get
        {
            if (!speaking || !Object.ActiveInTree || !isBesideFighters && Line.AnchorMin.Y <= .5f)
                return null;
            var waysOut = isBesideFighters && !App.Television ? 80 : 0; // They stand beside the button in a high picture.
            return mark.ToWorld(new(mark.Area.Right - waysOut, mark.Area.Y));
        }
    }

    /// <summary>Shows the rest of the line at once. Returns false when it was complete already.</summary>
    internal bool FinishReveal() => speaking && speaking.FinishReveal();

    internal void Hide()
    {
        speaking = null;
        foreach (var side in Sides)
            side.Object.Active = false;
    }

    internal void Say(HelpParams line, bool isPlayTween, Action onRevealed)
    {
        step = line;
        isBesideFighters = step.LitTarget && !step.SeenSpeaker && Game.GameManager.ins && Game.GameManager.ins.IsShow;
        speaking = step.SeenSpeaker ? Seen : step.isLeft ? Left : Right;
        foreach (var silent in Sides)
            if (silent != speaking)
                speaking.TakeTurn(silent, onRevealed);

        // Beside fighters, a line in two rows finds room more easily than a long one.
        Line.Width = LineWidth - (isBesideFighters ? Narrower : 0);
        speaking.ShowContent(step, isPlayTween, cameraPos);
        if (speaking.Portrait)
            speaking.Portrait.Place.Parent!.LocalScale = Vector3.One * (isBesideFighters ? SizeBesideFighters : 1);
        var (words, bubble) = (speaking.txtContent, speaking.Bubble);
        bubble.Height = isBesideFighters || step.SeenSpeaker ? words.PreferredHeight + bubble.Height - words.Rect.Height : BubbleHeight;
        mark.Size = bubble.Size;
        mark.Position += bubble.ToWorld((Vector3)bubble.Area.Center) - mark.ToWorld((Vector3)mark.Area.Center);
        aim = isBesideFighters ? ClearOfFighters() : step.ShowAnchor;
        StandAt(aim);
    }

    protected override void OnFrame()
    {
        if (!speaking)
            return;
        if (step.SeenSpeaker is var speaker && speaker)
            PointAt(speaker);
        if (isBesideFighters)
            KeepOffFighters();
    }

    void PointAt(Place speaker)
    {
        const float corner = 60;
        var reach = Seen.Bubble.Width / 2 - corner;
        if (Camera.Main is var camera && camera)
            traTip.AnchoredPosition = traTip.AnchoredPosition with { X = Math.Clamp((camera.WorldToViewport(speaker.Position).X - .5f) * App.Width, -reach, reach) };
    }

    /// <summary>
    /// Before a great demon, the view and those who fight come to rest only after the line has appeared, which then leaves their faces. On
    /// the road they never rest, so that the line would jump about while it is read: there it stays once all its words are there.
    /// </summary>
    void KeepOffFighters()
    {
        const int rest = 6;
        const float pace = 12;
        var bearable = App.Television ? .5f : .15f; // In a wide picture the next place may be far away.
        var present = Line.AnchorMin;
        if (Time.Frame % rest == 0 && (Client.Campaign.IsFightBoss || speaking!.WriterEffect.Revealing))
        {
            StandAt(aim);
            if (Parts().Sum(Game.HUDSpace.HiddenByTalk) > bearable)
                aim = ClearOfFighters();
        }
        StandAt(Maths.Blend(present, aim, pace * Time.RealDelta));
    }

    /// <summary>Returns the nearest place for the line where neither it nor its speaker lies on those who fight behind it, or on what it is about, and better not on other controls.</summary>
    Vector2 ClearOfFighters()
    {
        const int rows = 48;
        const float far = .3f, onTarget = 9, hand = 170;
        const float onControl = .25f;
        // In an upright picture, the name and the bar of a great demon lie over its head. They are many parts, single buttons few.
        var most = App.Television ? 1 : int.MaxValue;
        var target = StoryGuideDialog.Ins!.AreaOf(step.LitTarget!);
        target = new(target.X - hand, target.Y - hand, target.Width + 2 * hand, target.Height + 2 * hand);
        var (best, least) = (step.ShowAnchor, float.PositiveInfinity);
        foreach (var x in App.Television ? (ReadOnlySpan<float>)[.015f, .25f, .5f, .75f, .985f] : [.5f, .2f])
            for (var row = 0; row <= rows; row++)
            {
                var anchor = new Vector2(x, .03f + .95f * row / rows);
                StandAt(anchor);
                var cost = far * Vector2.Distance(anchor, step.ShowAnchor);
                foreach (var part in Parts())
                    cost += Game.HUDSpace.HiddenByTalk(part) + (part.Overlaps(target) ? onTarget : 0)
                        + onControl * Math.Min(most, Game.HUDText.Controls.Count(part.Overlaps));
                if (cost < least)
                    (best, least) = (anchor, cost);
            }
        return best;
    }

    void StandAt(Vector2 anchor)
    {
        Line.SetRectAnchors(anchor);
        Line.AnchoredPosition = (Vector2)step.ShowPosition;
    }

    /// <summary>The rectangles of the line, its speaker and, in a wide picture, the button that hangs below a high line.</summary>
    Rect[] Parts()
    {
        const float skipWidth = 240, skipHeight = 72;
        // Most of the speaker's picture is empty. The cloud below him is the broadest.
        const float width = .56f, height = .76f;
        var (screen, picture) = (Place.Parent!, (RectPlace)speaking!.Portrait!.Place);
        var all = picture.Area;
        var line = mark.AreaIn(screen, mark.Area);
        var speaker = picture.AreaIn(screen, new(all.Center.X - width / 2 * all.Width, all.Y, width * all.Width, height * all.Height));
        return App.Television && SkipCorner is not null
            ? [line, speaker, new(line.Right - skipWidth, line.Y - skipHeight, skipWidth, skipHeight)]
            : [line, speaker];
    }
}
