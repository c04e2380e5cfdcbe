using Game;

namespace GameUI;

/// <summary>Shows its words while a boss is presented.</summary>
public sealed class BossWords : Component
{
    public SceneObject words;

    protected override void OnLateFrame() => words.Active = FightShow.instance is { IsPresenting: true };
}
