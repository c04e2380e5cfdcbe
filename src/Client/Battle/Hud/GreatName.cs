namespace Game;

/// <summary>
/// The name of a great skill. Its signs fall one after the other on a brush stroke in the colour of the skill, and stay where their caster has begun.
/// </summary>
public class GreatName : Component
{
    /// <summary>From the middle of a sign to the next, how much longer the stroke is than all of them, and its breadth.</summary>
    const float Step = 108, Beyond = 120, Breadth = 176;

    /// <summary>The share of that size which the layout has room for.</summary>
    static float Size => App.Television ? .68f : .8f;

    /// <summary>The real seconds until the next sign falls, and in which it falls.</summary>
    const float Pace = .012f, Falling = .1f;

    /// <summary>How much larger a sign begins.</summary>
    const float Raised = .4f;

    /// <summary>The colour of all opponents' names. Ours have that of the skill, and gold instead of a red one.</summary>
    static readonly Color Red = Color.Parse("#F02A38"), Gold = Color.Parse("#FFC23C");

    public Image Stroke;

    /// <summary>One for each sign of the longest name.</summary>
    public List<Text> Signs = [];

    CharacterCom caster = null!;
    List<Rect> controls = [];
    Vector2 size;
    int count;
    float clock;

    /// <summary>Writes the name near the fighter who has the stage.</summary>
    internal void Write(string name, CharacterCom caster, List<Rect> controls)
    {
        const float dark = .75f, slant = 5;
        (this.caster, this.controls) = (caster, controls);
        count = Math.Min(name.Length, Signs.Count);
        var length = count * Step + Beyond;
        size = new Vector2(length, Breadth) * Size;
        clock = 0;
        Place.LocalScale = Vector3.One * Size;
        var glow = IsOpponent(caster) ? Red : OfOurs(HighLightCamera.Glow);
        Stroke.Color = glow * glow;
        Stroke.Rect.Size = new(length, Breadth);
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
        if (!(HighLightCamera.Leader is var leader && leader && leader.c == caster.c) || clock >= read && !HighLightCamera.AwaitsBlow)
            Pool.ReleaseHUD(Object);
    }

    void Show()
    {
        const float appearing = 4; // Half faded, the signs would be grey stains.
        const float following = 8; // It doesn't hop about with him.
        var at = HUDSpace.LayName(Object, caster, size, controls).Center;
        Place.LocalPosition = Maths.Blend(Place.LocalPosition, new Vector3(at.X, at.Y), clock == 0 ? 1 : Math.Min(1, following * Time.RealDelta));
        Stroke.FillAmount = Maths.Clamp01(clock / (count * Pace));
        for (var i = 0; i < count; i++)
        {
            var fallen = Maths.Clamp01((clock - i * Pace) / Falling);
            Signs[i].Place.LocalPosition = new(Step * (i - (count - 1) / 2f), 0);
            Signs[i].Place.LocalScale = Vector3.One * (1 + Raised * (1 - fallen) * (1 - fallen));
            Signs[i].Color = Signs[i].Color.WithAlpha(Maths.Clamp01(appearing * fallen));
        }
    }

    protected override void OnDisabled() => HUDSpace.TakeAway(Object);
}
