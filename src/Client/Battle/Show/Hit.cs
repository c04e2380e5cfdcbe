namespace Game;

/// <summary>How one sees what a hit takes. If several add up, the last of these counts.</summary>
enum HitLook { Usual, Extra, Critical, Execution }

/// <summary>What a hit, or several in one blow, takes from somebody.</summary>
/// <param name="Weight">How heavy the heaviest was, from 0 to 1.</param>
readonly record struct Hit(float Damage, float Weight, HitLook Look = HitLook.Usual)
{
    public static Hit operator +(Hit a, Hit b) => new(a.Damage + b.Damage, Math.Max(a.Weight, b.Weight), a.Look > b.Look ? a.Look : b.Look);
}
