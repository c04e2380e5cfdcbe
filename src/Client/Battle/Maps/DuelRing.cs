namespace Game;

/// <summary>Lets two who fight alone go slowly round each other. Each stays on the side where the page shows his life.</summary>
public class DuelRing : Formation
{
    /// <summary>
    /// How far each stands from the middle between both, from side to side, and how far he gets before or behind it. Their heads don't touch when both lean
    /// into a blow, and they never slide to and fro for it. In a wide picture their height decides how near the view comes, and depth costs some of it.
    /// </summary>
    static (float Beside, float Deep) Apart => App.Television ? (1.4f, .2f) : (1.04f, .32f);

    /// <summary>The seconds in which they get round each other and back.</summary>
    const float Round = 11;

    /// <summary>How far they bow in their swings, as a share of what their clips say. From so near, one would see a helmet and no face.</summary>
    const float Bowing = .5f;

    /// <summary>Half the width that each keeps free, for a height of 1: that of wings and weapons. Who grows also spreads his arms.</summary>
    internal float HalfWidthOf(float growth) => App.Television ? .8f : .58f + .46f * (growth - 1);

    private protected override bool HasLane => false;

    readonly DuelOrbit orbit = new();

    /// <summary>The court turns instead of the view, so that both keep their sides.</summary>
    internal override float CourtTurn => orbit.Turn;

    /// <inheritdoc cref="DuelOrbit.Lowered"/>
    internal float Lowered => orbit.Lowered;

    internal override void Arrange(Span<CrowdMember> all)
    {
        orbit.Follow(all);
        Foes = new(Apart.Beside, Apart.Deep * MathF.Sin((float)(Time.Now % Round) * MathF.Tau / Round));
        // The light behind who has the stage would hide the other one farther away.
        if (HighLightCamera.Leader is var leader && leader)
            Foes.Y = leader.characterRenderer.IsOurs ? Math.Min(Foes.Y, 0) : Math.Max(Foes.Y, 0);
        base.Arrange(all);
        foreach (var member in all)
            if (member.Body.characterHealth.isAlive && member.Body.MainRenderer is Figure figure)
                figure.Bending = Bowing;
    }
}
