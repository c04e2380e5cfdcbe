namespace GameUI;

/// <summary>Shows a costly decoration only from an effect level up. It decides each time the decoration is shown.</summary>
public sealed class EffectLevelController : Component
{
    public EffectLevel ShowOnLevel = EffectLevel.High;

    /// <summary>When there are any, they are switched in place of the whole object.</summary>
    public Component[] Behaviours = [];

    protected override void OnEnabled()
    {
        var isShown = Client.System.EffectLevel >= (int)ShowOnLevel;
        if (Behaviours.Length == 0)
            Object.Active = isShown;
        foreach (var behaviour in Behaviours)
            if (behaviour)
                behaviour.Active = isShown;
    }
}
