namespace Game;

/// <summary>Gives two who fight alone the middle of a ring, where nobody else is in their way.</summary>
public class DuelRing : Formation
{
    /// <summary>How far each stands from the middle between both. Their heads don't touch when both lean into a blow.</summary>
    static float Beside => App.Television ? 1.4f : 1.04f;

    /// <summary>How far they bow in their swings, as a share of what their clips say. From so near, one would see a helmet and no face.</summary>
    const float Bowing = .5f;

    /// <summary>Half the width that each keeps free, for a height of 1: that of wings and weapons. Who grows also spreads his arms.</summary>
    internal float HalfWidthOf(float growth) => App.Television ? .8f : .58f + .46f * (growth - 1);

    private protected override bool HasLane => false;

    readonly DuelOrbit orbit = new();
    readonly Swordplay play = new();

    /// <summary>The court turns instead of the view, so that both stay in the picture.</summary>
    internal override float CourtTurn => orbit.Turn;

    /// <inheritdoc cref="DuelOrbit.Lowered"/>
    internal float Lowered => orbit.Lowered;

    /// <inheritdoc cref="Swordplay.Distance"/>
    internal float Distance => play.Distance;

    /// <inheritdoc cref="Swordplay.IsCrossing"/>
    internal bool IsCrossing => play.IsCrossing;

    internal override void Arrange(Span<CrowdMember> all)
    {
        orbit.Follow(all);
        Foes = new(Beside, 0);
        base.Arrange(all);
        play.Play(all, Crowd);
        foreach (var member in all)
            if (member.Body.characterHealth.isAlive && member.Body.MainRenderer is Figure figure)
                figure.Bending = Bowing;
    }
}
