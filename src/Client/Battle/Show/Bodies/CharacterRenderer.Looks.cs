namespace Game;

/// <summary>How light, marks and the colour of his side lie on a fighter.</summary>
public partial class CharacterRenderer
{
    /// <summary>The effect that those of his realm have for something, or else the one for all, if there is one.</summary>
    internal SceneObject? Own(string kind)
    {
        var realm = ((Figure)MainRenderer!).Look!.Text("realm");
        var path = Array.Find([$"effect/{kind}-{realm}", $"effect/{kind}"], static path => Resources.Has($"{path}.xml"));
        return path is { } ? UResources.Load<SceneObject>(path) : null;
    }

    internal bool IsGreatDemon { get; set; }

    /// <summary>Lifts a boss from the ground: a broad dark rim round the body, and a crown of flames and smoke at his feet.</summary>
    internal void StandOut()
    {
        const float beyond = 1.9f;
        IsGreatDemon = true;
        var rim = new Color(.42f, .02f, .08f);
        DrawLine(rim, beyond);
        SceneObject? effect = GameObjectManager.Ins.BossEffect;
        if (!effect || !MainRenderer)
            return;
        var ground = effect.Clone(MainRenderer.Place).Get<Particles>()!;
        characterHealth.doDeath += _ => ground.Object.Destroy();
    }

    /// <summary>Marks the hero whose skills the player casts.</summary>
    internal void MarkAsLed(bool isLed) => ShowSide(isLed ? led : ours);

    /// <summary>Whether he belongs to another player, who helps the own team.</summary>
    internal bool IsGuest => Side == guests;

    void ShowSide(Color side)
    {
        Side = side;
        if (Mark is var mark && mark)
            mark.Side = side;
        if (!IsGreatDemon) // He has a rim of his own.
            DrawLine(Maths.Blend(ink, side, Watching), side == led ? Line : Line * Thin);
        if (MainRenderer is Figure figure)
            figure.Strokes = side == guests ? side : null; // They stay quiet beside the own team.
    }

    void DrawLine(Color color, float width)
    {
        line = (color, width);
        PaintLine(color, width);
    }

    void PaintLine(Color color, float width)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _hurtMat, _goldMat, _selectedMat, special, _weaponMaterials, _viceWeaponMaterials])
            foreach (var material in look)
            {
                material.Set("_Side", color);
                material.Set("_SideWidth", width);
            }
    }

    /// <summary>The fallen have neither a ring nor a line in the colour of their side. A line of ink stays on them.</summary>
    internal void LeaveSide()
    {
        if (Mark is var mark && mark)
            mark.Active = false;
        DrawLine(ink, Line * Thin);
    }

    void Flash(Color color)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _weaponMaterials])
            foreach (var material in look)
                material.Set("_Flash", color);
    }

    /// <summary>Lets light of this colour shine along his edges, as far as its alpha says. All that he wears keeps its own.</summary>
    internal void Gleam(Color light)
    {
        const float broader = 1.2f;
        PaintLine(Maths.Blend(line.Color, light.WithAlpha(1), light.A), line.Width * (1 + broader * light.A));
    }

    /// <summary>Makes him see-through with all that he wears and holds. Before he is gone, his shadow is.</summary>
    /// <param name="alpha">It may lie beyond 0 and 1.</param>
    public void Fade(float alpha)
    {
        const float leastShadow = .2f;
        foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _hurtMat, _goldMat, _selectedMat, special, _weaponMaterials, _viceWeaponMaterials])
            foreach (var material in look)
                material.Set("_AlphaValue", Maths.Clamp01(alpha));
        if (MainRenderer is Figure figure && figure)
            figure.ThrowsShadow = alpha > leastShadow;
    }
}
