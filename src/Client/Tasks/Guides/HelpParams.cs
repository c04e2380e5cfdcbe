namespace GameUI;

/// <summary>One line of a talk, or one step of a tutorial.</summary>
public class HelpParams
{
    /// <summary>The speaker: 0 for nobody, 1 for the player's lead hero, otherwise a hero's id.</summary>
    public int HeroID;

    /// <summary>The speaker himself, if he is seen behind the line. Then a tutorial's step points at him instead of showing his portrait.</summary>
    public Place? SeenSpeaker;
    public string Content = "";

    /// <summary>A voice clip below "Audio/".</summary>
    public string? AudioName;
    public bool isLeft;

    /// <summary>Goes on to the next line or step.</summary>
    public Action? Next;

    /// <summary>Skips the whole talk.</summary>
    public Action? SkipDialog;

    /// <summary>Callbacks for touches on the target. They are relayed only when <see cref="Press"/> is set.</summary>
    public Action? Press;
    public Action? Release;
    public Action? Enter;
    public Action? Exit;

    /// <summary>A step without a line.</summary>
    public bool OnlyFinger;

    /// <summary>A step without a finger; a click anywhere goes on.</summary>
    public bool HideFinger;
    public bool IsReverseFinger;
    public bool hideFingerEffect;

    /// <summary>The anchor and the position of a tutorial step's line.</summary>
    public Vector2 ShowAnchor;
    public Vector3 ShowPosition;

    /// <summary>The finger follows <see cref="traTarget"/>; otherwise it stands at <see cref="ClickPosition"/>.</summary>
    public bool isAutoLocation;
    public Place? traTarget;
    public Vector3 vecTargetPlus;
    public float FingerSize;
    public Vector2 ClickAnchor;
    public Vector3 ClickPosition;

    /// <summary>
    /// A control or a building of the city that the light shows as a whole, with the finger beside it. It takes the place of the
    /// finger's other positions and sizes.
    /// </summary>
    public SceneObject? LitTarget;

    /// <summary>Moves the speakers of a <see cref="StoryDialog"/>.</summary>
    public Vector3 position;

    /// <summary>Only scripts read these.</summary>
    public bool isNPC;
    public float radius;
    public bool isPlayAnimation = true;
}
