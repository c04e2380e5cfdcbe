using System.Runtime.InteropServices;

namespace Game;

/// <summary>Where the picture shows a fighter, in pixels of the HUD layer. All that is written over a fight keeps off these rooms.</summary>
/// <param name="Eyes">From the brows to the mouth. Empty for the fallen.</param>
/// <param name="Head">With hair, hat or horns.</param>
/// <param name="Body">With arms and clothes, down to the feet.</param>
/// <param name="Gear">Weapons, wings and what floats behind him.</param>
/// <param name="IsGiant">Whether he is so tall that his texts stand on his breast. Beside him they would seem to be for others.</param>
/// <param name="HasStage">Among darkened fighters, he must be seen above all.</param>
readonly record struct SeenFighter(Character Fighter, Rect Eyes, Rect Head, Rect Body, Rect Gear, bool IsGiant, bool HasStage)
{
    static readonly int[] head = Nodes("head", "tail"), gear = Nodes("wpR", "wpL", "halo"),
        body = Nodes("hips", "chest", "hemR", "hemL", "armR", "armL", "foreR", "foreL", "footR", "footL");

    static readonly List<SeenFighter> all = [];
    static (int Frame, int Cuts, Camera? By) found;

    /// <summary>All whom the main camera sees in this frame, in the midst of which it may cut.</summary>
    public static ReadOnlySpan<SeenFighter> All
    {
        get
        {
            var now = (Time.Frame, FightShow.Cuts, Camera.Main);
            if (found != now)
                Find(Camera.Main);
            found = now;
            return CollectionsMarshal.AsSpan(all);
        }
    }

    public HUDProgressBase? Bar => Fighter.characterHealth.hud is var hud && hud ? hud.mHPProgress : null;

    /// <summary>Head and body.</summary>
    public Rect Whole { get; } = Around(Head, Body);

    /// <summary>From the hair to the chin.</summary>
    public Rect Face { get; } = new(Eyes.X - Eyes.Width * Hair, Eyes.Y - Eyes.Height * Hair, Eyes.Width * (1 + 2 * Hair), Eyes.Height * (1 + 2 * Hair));

    /// <summary>Whether a text round this point lies on his breast or his head, no farther aside than his face. On a giant it is surely his there.</summary>
    public bool Wears(Vector2 at) => MathF.Abs(at.X - Face.Center.X) <= Face.Width / 2 && at.Y >= (Body.Y + Face.Y) / 2 && at.Y <= Math.Max(Head.Top, Face.Top + Face.Height / 2);

    /// <summary>How far hair and chin are from the eyes, as a share of their room.</summary>
    const float Hair = .75f;

    /// <summary>Everything of him. What lies beside it hides nothing.</summary>
    public Rect Extent { get; } = Gear == default ? Around(Head, Body) : Around(Around(Head, Body), Gear);

    /// <summary>Null for somebody behind the camera.</summary>
    public static SeenFighter? Of(Character fighter, Camera camera)
    {
        const float beside = .25f, giant = 1.1f;
        var hud = fighter.characterHealth.hud;
        if (!hud || hud.FaceIn(camera) is not { Height: > 0 } bare)
            return null;
        var (renderer, face) = (fighter.characterRenderer, HUDSpace.OnLayer(bare));
        var feet = (camera.WorldToViewport(renderer.Standing).Y - .5f) * App.Height;
        return new(fighter, fighter.characterHealth.isAlive ? HUDSpace.OnLayer(hud.FeaturesIn(camera)) : default,
            Part(head, face with { X = face.X - face.Width * beside, Width = face.Width * (1 + 2 * beside) }),
            Part(body, new(face.X - face.Width / 2, feet, face.Width * 2, face.Y - feet)), Part(gear, default),
            renderer.Stature > CharacterRenderer.FightSize * giant, FightShow.instance?.Caster is var leader && leader && leader.c == fighter);

        Rect Part(int[] nodes, Rect unbuilt) =>
            renderer.MainRenderer is Figure figure && figure.SeenIn(camera, nodes) is { } seen ? HUDSpace.OnLayer(seen) : unbuilt;
    }

    static void Find(Camera? camera)
    {
        all.Clear();
        if (!camera)
            return;
        foreach (var side in CharacterManager.allCharacters.Values)
            foreach (var fighter in side)
                if (fighter && fighter.Object.Active && Of(fighter.c, camera) is { } seen)
                    all.Add(seen);
    }

    static int[] Nodes(params string[] names) => Array.ConvertAll(names, Skeleton.Figure.Find);

    internal static Rect Around(Rect one, Rect other)
    {
        var (x, y) = (Math.Min(one.X, other.X), Math.Min(one.Y, other.Y));
        return new(x, y, Math.Max(one.Right, other.Right) - x, Math.Max(one.Top, other.Top) - y);
    }
}
