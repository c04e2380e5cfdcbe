namespace GameUI;

/// <summary>The sparkle on a VIP badge. Its particles follow the scale of the player's icon above it.</summary>
public sealed class UIEffect_Vip : Component
{
    public Particles par;

    float initSize = 1;

    protected override void OnCreated() => initSize = par.StartSize;

    protected override void OnEnabled()
    {
        if (Object.GetAbove<CommonPlayerIcon>() is { } icon)
            par.StartSize = icon.Place.LocalScale.X * initSize;
    }
}
