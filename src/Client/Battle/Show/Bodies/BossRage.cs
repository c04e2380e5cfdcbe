namespace Game;

/// <summary>
/// With each third of his life that he loses a boss rages more: he roars and grows, his edges glow, fire shines out of cracks in his body, he steams, and the ground
/// around him breaks and glows, in the colours of the realm that he comes from.
/// </summary>
[EvenSteps(false)]
public class BossRage : BossForm
{
    /// <summary>The eyes of one who rages.</summary>
    internal const string Glare = "eye=glare/ff5a18 brow=angry";

    const float Seconds = 1.2f, Growing = .1f;

    /// <summary>The parts of his life. He rages more with each that he has lost.</summary>
    internal const int Acts = 3;

    /// <summary>The colours of one of the woods on his head and on his back, and of his trail: autumn comes over his leaves as he rages.</summary>
    static readonly (string Horns, string Banners, string Aura)[] autumn =
    [
        ("6a3a28/f0a030/e04838", "d87828/ffd868/fff0b0", "ffa020"),
        ("5a2a28/e83820/ffc040", "b82820/ff7840/ffd090", "ff4020"),
    ];

    readonly Shader raging = Shader.Find("Models/Raging")!;
    readonly List<SceneObject> fires = [];
    readonly SceneObject?[] effects = new SceneObject?[Acts - 1];
    Figure figure = null!;
    readonly Look[] raged = new Look[Acts - 1];
    float heat;

    /// <summary>How many thirds of his life he has lost while he lives.</summary>
    public int Act { get; private set; }

    internal override float Growth => 1 + Growing * heat;

    /// <summary>The time at which he began to rage.</summary>
    internal double RagesSince { get; private set; }

    /// <summary>The same with the part of the next third.</summary>
    internal float Lost => (1 - characterHealth.HP / characterHealth.HPMax) * Acts;

    /// <summary>The colours in which he and the ground around him glow in each act: those of the first particles of the act's effect.</summary>
    internal Color[] Lights { get; } = new Color[Acts];

    protected override void OnStarted()
    {
        (effects[0], effects[1]) = (characterRenderer.Own("rage"), characterRenderer.Own("fury"));
        fires.Add(characterRenderer.Own("air")!.Clone(characterRenderer.MainRenderer!.Place));
        for (var i = 0; i < Lights.Length; i++)
            if (effects[Math.Max(i - 1, 0)] is var effect && effect && effect.GetBelow<Particles>() is { } light)
                Lights[i] = light.StartColor;
        figure = (Figure)characterRenderer.MainRenderer!;
        var calm = figure.Look;
        for (var i = 0; i < raged.Length; i++)
        {
            raged[i] = figure.Look!.With(Glare + Glowing(figure.Look, i));
            raged[i].Prepare();
            raged[i].Prepare(figure.Detail ?? Quality.Detail); // This one tells how high his name has to stand.
        }
        foreach (var look in (ReadOnlySpan<Material[]>)[characterRenderer._normalMat, characterRenderer._hurtMat])
            foreach (var material in look)
            {
                material.Shader = raging;
                material.Set("_Ice", figure.Look!.Text("realm") == "snow" ? 1f : 0);
            }
        characterHealth.doDeath += _ =>
        {
            foreach (var fire in fires)
                fire.Destroy();
            Glow(0);
            figure.Look = calm; // The colours of his rage go with it.
        };
    }

    /// <summary>What he wears as a leader takes the colours of his rage.</summary>
    string Glowing(Look look, int rage)
    {
        if (!look.Has("banners"))
            return "";
        var light = Lights[rage + 1];
        var colours = $"{Written(light * .6f)}/{Written(Maths.Blend(light, Color.White, .4f))}";
        var (horns, banners, aura) = look.Text("realm") == "wood" ? autumn[rage] : (colours, colours, Written(light));
        return $"{Worn("horns", horns)}{Worn("banners", banners)} aura={aura}";

        string Worn(string key, string colours) => look.Text(key) is { } part and not "none" ? $" {key}={part}/{colours}" : "";
        static string Written(Color color) => $"{(int)(color.R * 255):x2}{(int)(color.G * 255):x2}{(int)(color.B * 255):x2}";
    }

    protected override void OnFrame()
    {
        if (!characterHealth.isAlive)
            return;
        var lost = Math.Min((int)Lost, Acts - 1);
        if (lost > Act)
            Begin(lost);
        if (heat >= Act / (Acts - 1f))
            return;
        heat = Math.Min(heat + Time.Delta / Seconds, Act / (Acts - 1f));
        Glow(heat);
    }

    void Begin(int act)
    {
        if (Act == 0)
            RagesSince = Time.Now;
        Act = act;
        Rages();
        figure.Look = raged[act - 1];
        var effect = effects[act - 1];
        if (effect)
            fires.Add(effect.Clone(characterRenderer.MainRenderer!.Place));
    }

    void Glow(float strength)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[characterRenderer._normalMat, characterRenderer._hurtMat])
            foreach (var material in look)
                material.Set("_Fire", Lights[Act].WithAlpha(strength));
    }
}
