namespace Game;

/// <summary>
/// With each third of his life that he loses a boss rages more: he roars and grows, his skin breaks over a fire within, he steams, and the ground
/// around him breaks and glows.
/// </summary>
public class BossRage : CharacterCom
{
    /// <summary>The eyes of one who rages.</summary>
    internal const string Glare = "eye=glare/ff5a18 brow=angry";

    const float Seconds = 1.2f, Growth = .08f;

    /// <summary>Real seconds for which he is seen from near when he roars.</summary>
    const float CloseUp = 1.2f;

    readonly Shader raging = Shader.Find("Models/Raging")!;
    readonly List<SceneObject> fires = [];
    BossGestures gestures = null!;
    Figure figure = null!;
    Look raged = null!;
    float heat;

    /// <summary>How many thirds of his life he has lost while he lives.</summary>
    public int Act { get; private set; }

    protected override void OnStarted()
    {
        gestures = Object.Get<BossGestures>()!;
        figure = (Figure)characterRenderer.MainRenderer!;
        raged = figure.Look!.Text("eye") == "glare" ? figure.Look : figure.Look.With(Glare);
        raged.Prepare();
        foreach (var look in (ReadOnlySpan<Material[]>)[characterRenderer._normalMat, characterRenderer._hurtMat])
            foreach (var material in look)
                material.Shader = raging;
        characterHealth.doDeath += _ =>
        {
            foreach (var fire in fires)
                fire.Destroy();
            Glow(0);
        };
    }

    protected override void OnFrame()
    {
        if (!characterHealth.isAlive)
            return;
        var lost = Math.Min((int)((1 - characterHealth.HP / characterHealth.HPMax) * 3), 2);
        if (lost > Act)
            Begin(lost);
        if (heat >= Act / 2f)
            return;
        heat = Math.Min(heat + Time.Delta / Seconds, Act / 2f);
        gestures.Growth = 1 + Growth * heat;
        Glow(heat);
    }

    void Begin(int act)
    {
        Act = act;
        gestures.Roar();
        figure.Look = raged;
        FightFraming.CloseIn(this, CloseUp, keepsOthers: true);
        var effect = UResources.Load<SceneObject>(act == 1 ? "effect/rage" : "effect/fury");
        if (effect)
            fires.Add(effect.Clone(characterRenderer.MainRenderer!.Place));
    }

    void Glow(float strength)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[characterRenderer._normalMat, characterRenderer._hurtMat])
            foreach (var material in look)
                material.Set("_Heat", strength);
    }
}
