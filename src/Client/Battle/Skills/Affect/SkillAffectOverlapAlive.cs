/*
 * Searches a circle or a sector, then narrows the result by AffectType and sends each chosen
 * character to the skill's affect index. The base class fills the list found, which all the
 * selection methods read, so a search must come before them. Here the search runs at spawn;
 * subclasses replace the hook in OnCreated and call OnSkillAffect at their own moment.
 */
namespace Game;

/// <summary>At spawn, affects all or one of the characters around the skill or in front of its user.</summary>
public class SkillAffectOverlapAlive : SkillAffectArea
{
    [TemplateName("affects")] public SkillAffectIndex AffectIndex;
    public OverlapMod OverlapMod;
    public float Radius = 2;

    /// <summary>The offset of a circle's centre, in the object's own axes.</summary>
    public Vector3 Offset;

    /// <summary>The full opening angle of a sector.</summary>
    public float Angle;
    public bool HitEffectOnTarget;

    /// <summary>Destructible things are affected only with <see cref="OverlapAffectType.All"/>.</summary>
    public OverlapAffectType AffectType;

    protected override void OnCreated() => skillBase.doSkillSpawned += OnSkillAffect;

    protected void OnSkillAffect()
    {
        // The circle follows the skill object and its rotated offset, while the sector starts at
        // the user and ignores Offset.
        if (OverlapMod == OverlapMod.Circle)
            FindAround(Place.Position + Place.Rotation * Offset, Radius);
        else
            FindBefore(user, Radius, Angle);
        // Listeners get the list itself, so whatever they add or remove there counts in the
        // selection below.
        skillBase.OnAffectPre?.Invoke(found);
        skillBase.MissWhoHasLeft(found);
        switch (AffectType)
        {
            case OverlapAffectType.All:
                AffectAll();
                break;
            case OverlapAffectType.ExceptNearst:
                AffectAllBut(FindNearest(Place.Position));
                break;
            case OverlapAffectType.NearstToSkill:
                AffectOne(FindNearest(Place.Position));
                break;
            case OverlapAffectType.NearstToUser:
                AffectOne(FindNearest(user.transform.Position));
                break;
            case OverlapAffectType.MaxHp:
                AffectOne(FindStrongest());
                break;
            case OverlapAffectType.AttackTargetOrNearst:
                // The attack target is preferred even if the search did not find it; without one,
                // or with a destructible one, the nearest to the skill is taken.
                AffectOne(user.characterAttack.attackTarget is var target && target && !IsThing(target) ? target : FindNearest(Place.Position));
                break;
        }
    }

    void AffectAll()
    {
        // Counting by index tolerates a change of the list during Affect, where foreach would
        // throw.
        for (var i = 0; i < found.Count; i++)
        {
            skillBase.Affect(AffectIndex, found[i]);
            if (HitEffectOnTarget)
                ShowHitOn(found[i]);
            else
                ShowHit();
        }
    }

    void AffectAllBut(CharacterCom? spared)
    {
        for (var i = 0; i < found.Count; i++)
            if (found[i] != spared && !IsThing(found[i]))
                skillBase.Affect(AffectIndex, found[i]);
    }

    void AffectOne(CharacterCom? character)
    {
        if (character)
            skillBase.Affect(AffectIndex, character);
    }

    CharacterCom? FindNearest(Vector3 to)
    {
        CharacterCom? nearest = null;
        var least = float.PositiveInfinity;
        // The strict comparison keeps the first of equals: at distances 3, 2 and 2 the second
        // character wins. If only things were found, the result is null and AffectOne does
        // nothing.
        foreach (var character in found)
            if (!IsThing(character) && Vector3.Distance(character.transform.Position, to) is var distance && distance < least)
                (nearest, least) = (character, distance);
        return nearest;
    }

    /// <summary>Returns the character with the most current life.</summary>
    CharacterCom? FindStrongest()
    {
        CharacterCom? strongest = null;
        // Starting at 0 means that a character without life is never chosen.
        var most = 0f;
        foreach (var character in found)
            if (!IsThing(character) && character.characterHealth.HP > most)
                (strongest, most) = (character, character.characterHealth.HP);
        return strongest;
    }
}
