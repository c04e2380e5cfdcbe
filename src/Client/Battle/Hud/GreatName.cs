using GameUI;

namespace Game;

/// <summary>
/// The name of a great skill, in the sky above the fight: at the left for ours and at the right for an opponent's. A brush stroke in the colour of the skill
/// sweeps in with the face of its caster, and the signs fall on it one after the other.
/// </summary>
public class GreatName : Component
{
    /// <summary>From the middle of a sign to the next, the room for the face, how much farther the stroke reaches, and its breadth.</summary>
    const float Step = 112, Portrait = 176, Beyond = 96, Breadth = 176;

    /// <summary>The share of that size which the sky has room for.</summary>
    static float Size => App.Television ? .78f : 1.1f;

    /// <summary>The real seconds until the next sign falls, and in which it falls.</summary>
    const float Pace = .012f, Falling = .1f;

    /// <summary>How much larger a sign begins, and from how far the face comes.</summary>
    const float Raised = .4f, Way = 260;

    /// <summary>How far the face looks out over the stroke.</summary>
    const float Up = 28;

    /// <summary>The colour of all opponents' names. Ours have that of the skill, and gold instead of a red one.</summary>
    static readonly Color Red = Color.Parse("#F02A38"), Gold = Color.Parse("#FFC23C");

    public Image Stroke;
    public Image Face;

    /// <summary>One for each sign of the longest name.</summary>
    public List<Text> Signs = [];

    CharacterCom caster = null!;
    int count;
    float clock;

    /// <summary>1 for a name at the right, -1 for one at the left.</summary>
    int side;

    float Length => Portrait + count * Step + Beyond;

    /// <summary>Writes the name of what the fighter casts who has the stage.</summary>
    internal void Write(string name, CharacterCom caster)
    {
        const float dark = .75f, slant = 5;
        this.caster = caster;
        count = Math.Min(name.Length, Signs.Count);
        clock = 0;
        side = IsOpponent(caster) ? 1 : -1;
        Place.LocalScale = Vector3.One * Size;
        var at = HUDSpace.LayName(Object, new Vector2(Length, Breadth) * Size, side).Center;
        Place.LocalPosition = new(at.X, at.Y);
        HUDSpace.TakeBack(name);
        var glow = IsOpponent(caster) ? Red : OfOurs(FightShow.Ins.Glow);
        Stroke.Color = glow * glow;
        Stroke.Rect.Size = new(Length, Breadth);
        Stroke.Place.LocalAngles = new(0, 0, side > 0 ? 180 : 0); // It is painted from the picture's edge.
        Face.Sprite = caster.c.info is { } hero ? AtlasManager.GetSprite(hero.Data.Data.Icon.Content) : null;
        Face.Object.Active = Face.Sprite;
        Face.Round = caster.characterRenderer.IsGreatDemon; // His picture has a ground of its own.
        for (var i = 0; i < Signs.Count; i++)
        {
            Signs[i].Object.Active = i < count;
            if (i >= count)
                continue;
            Signs[i].Value = name[i].ToString();
            Signs[i].Object.Get<Outline>()!.Color = Maths.Blend(glow, Color.Black, dark).WithAlpha(1);
            Signs[i].Place.LocalAngles = new(0, 0, RandomStream.Looks.Range(-slant, slant));
        }
        Show();
    }

    static bool IsOpponent(CharacterCom caster) => caster.Object.Tag != LayerManager.ins.playerTag;

    static Color OfOurs(Color glow)
    {
        const float reddish = .68f;
        return MathF.Max(glow.G, glow.B) < reddish * glow.R ? Gold : glow;
    }

    protected override void OnFrame()
    {
        if (Time.Scale == 0)
            return;
        clock += Time.RealDelta;
        Show();
    }

    /// <summary>The name goes as soon as the blow has fallen and it could be read: in the bright scene it would seem forgotten.</summary>
    protected override void OnLateFrame()
    {
        const float read = .8f;
        if (!(FightShow.instance?.Caster is var leader && leader && leader.c == caster.c) || clock >= read && !FightShow.Ins.AwaitsBlow)
            Pool.ReleaseHUD(Object);
    }

    void Show()
    {
        const float appearing = 4; // Half faded, the signs would be grey stains.
        Stroke.FillAmount = Maths.Clamp01(clock / (count * Pace));
        var left = 1 - Maths.Clamp01(clock / Falling);
        Face.Place.LocalPosition = new(side * ((Length - Portrait) / 2 + Way * left * left), Up);
        for (var i = 0; i < count; i++)
        {
            var fallen = Maths.Clamp01((clock - i * Pace) / Falling);
            Signs[i].Place.LocalPosition = new(Step * (i - (count - 1) / 2f) - side * (Portrait - Beyond) / 2, 0);
            Signs[i].Place.LocalScale = Vector3.One * (1 + Raised * (1 - fallen) * (1 - fallen));
            Signs[i].Color = Signs[i].Color.WithAlpha(Maths.Clamp01(appearing * fallen));
        }
    }

    protected override void OnDisabled() => HUDSpace.TakeAway(Object);
}
