namespace Game;

/// <summary>What a fighter feels.</summary>
public partial class CharacterRenderer
{
    /// <summary>Where others look who look at him.</summary>
    internal Place Face => characterHealth.hud is var hud && hud ? hud.face : MainRenderer!.Place;

    public void Feel(string expression, float seconds)
    {
        if (MainRenderer is Figure figure && figure)
            figure.Feel(expression, seconds);
    }

    /// <summary>Who heals with a skill does it with a kind smile.</summary>
    void OnHealing()
    {
        if (characterState.IsCurrentState(CharacterFSM.State.Skill))
            Feel("kind", .8f);
    }
}
