namespace Game;

/// <summary>The light of a blow that flies to whom the weapon doesn't reach. What the blow takes from him is only written when it lands.</summary>
/// <param name="LeavesAt">When it leaves the weapon, which the striker has drawn back until then.</param>
readonly record struct HurledLight(double LeavesAt, float Damage = 0, bool IsCritical = false)
{
    public HurledLight With(float damage, bool isCritical) => this with { Damage = Damage + damage, IsCritical = IsCritical || isCritical };
}
