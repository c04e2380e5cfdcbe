namespace Game;

/// <summary>A heavy hit of a skill that is seen as soon as both are free for it, and until when one would still see why it is shown.</summary>
readonly record struct DueHit(CharacterRenderer By, CharacterRenderer On, float Damage, bool IsCritical, double Until)
{
    public bool IsDue => Time.RealNow < Until && By && On && On.characterHealth.isAlive;
}
