/*
 * Hits allies when the skill spawns or, if Passive is set, as characters spawn; creation
 * subscribes to just one of the two events. TrueHandle does the work of the first way: it takes
 * the user's ally group, then affects either the weakest or the living ones that AffectType
 * admits. Subclasses can replace the trigger and call TrueHandle later.
 */
namespace Game;

/// <summary>Affects the user's allies at spawn. If it is passive, it affects each ally that spawns instead.</summary>
public class SkillAffectTeamAtSpawned : SkillAffectGroup
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public TeamAffectType AffectType;

    /// <summary>Leaves the user out only while <see cref="Arg"/> is below <see cref="ArgValue"/>.</summary>
    public bool IncludeSelfByArg;
    public SkillArg Arg;
    public float ArgValue;
    public bool HitEffectOnTarget;
    public MountPointType Point;
    public bool Passive;

    protected override void OnCreated()
    {
        if (Passive)
            GameEvent.Ins.OnCharacterSpawn += Affect;
        else
            skillBase.doSkillSpawned += HandleOnSkillSpawned;
    }

    protected virtual void HandleOnSkillSpawned() => TrueHandle();

    protected void TrueHandle()
    {
        var friends = Group(user.characterAttack.allyUnion);
        if (AffectType == TeamAffectType.MinHp)
        {
            if (FindWeakest(friends) is var weakest && weakest)
                AffectOne(weakest);
            return;
        }
        // The "and" binds before the "or", so All ignores the argument. With ExceptSelf,
        // IncludeSelfByArg set and an ArgValue of 3, a value of 2 leaves the user out and 3 lets
        // him in.
        var withUser = AffectType == TeamAffectType.All || IncludeSelfByArg && Arg.Value(skillBase) >= ArgValue;
        for (var i = 0; i < friends.Count; i++)
            if (IsAlive(friends[i]) && (withUser || !IsUser(friends[i])))
                AffectOne(friends[i]);
    }

    /// <summary>Returns the ally with the lowest share of its life; the last one wins a tie.</summary>
    static CharacterCom? FindWeakest(List<CharacterCom> friends)
    {
        CharacterCom? weakest = null;
        // Starting at 1 and accepting equality lets an unhurt ally qualify. Shares of 1, 0.4 and
        // 0.7 give the second ally; a group with nobody alive gives null.
        var least = 1f;
        foreach (var friend in friends)
            if (IsAlive(friend) && friend.characterHealth.HP / friend.characterHealth.HPMax is var share && share <= least)
                (weakest, least) = (friend, share);
        return weakest;
    }

    bool IsUser(CharacterCom character) => character.Object == user.Object;

    void AffectOne(CharacterCom character)
    {
        skillBase.Affect(affectIndex, character);
        if (HitEffectOnTarget)
            ShowHitOn(character, Point);
        else
            ShowHit();
    }

    void Affect(CharacterKind type, CharacterCom character)
    {
        // MinHp matches neither alternative, and IncludeSelfByArg is not consulted here.
        if (skillBase.effective && CharacterUtility.IsAlly(user, character)
            && (AffectType == TeamAffectType.All || AffectType == TeamAffectType.ExceptSelf && !IsUser(character)))
            AffectOne(character);
    }
}
