namespace Game;

/// <summary>Below half of his life a boss rages: he roars and grows, his skin breaks over a fire within, he steams, and the ground around him glows.</summary>
public class BossRage : CharacterCom
{
    const float Share = .5f, Seconds = 1.2f, Growth = .12f;

    readonly Shader raging = Shader.Find("Models/Raging")!;
    BossGestures gestures = null!;
    float heat;

    protected override void OnStarted() => gestures = Object.Get<BossGestures>()!;

    protected override void OnFrame()
    {
        if (!characterHealth.isAlive || heat >= 1 || characterHealth.HP > Share * characterHealth.HPMax)
            return;
        if (heat == 0)
            Begin();
        heat = Math.Min(heat + Time.Delta / Seconds, 1);
        gestures.Growth = 1 + Growth * heat;
        Glow(heat);
    }

    void Begin()
    {
        gestures.Roar();
        var effect = UResources.Load<SceneObject>("effect/rage");
        if (!effect)
            return;
        var fire = effect.Clone(characterRenderer.MainRenderer!.Place);
        characterHealth.doDeath += _ =>
        {
            fire.Destroy();
            Glow(0);
        };
        foreach (var material in characterRenderer._normalMat)
            material.Shader = raging;
        foreach (var material in characterRenderer._hurtMat)
            material.Shader = raging;
    }

    void Glow(float strength)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[characterRenderer._normalMat, characterRenderer._hurtMat])
            foreach (var material in look)
                material.Set("_Heat", strength);
    }
}
