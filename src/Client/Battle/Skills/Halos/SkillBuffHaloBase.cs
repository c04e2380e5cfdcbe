namespace Game;

/// <summary>Gives everybody of the skill's sides a buff as long as the skill lasts, also those who come later.</summary>
public class SkillBuffHaloBase : SkillBuffAssist
{
    /// <summary>All but the user.</summary>
    public bool ExceptSelf;
    public int IconId;

    /// <summary>Who has been given it in this use, and what will end it.</summary>
    protected readonly Dictionary<CharacterBuff, BuffOverlayInfo?> alreadyAffectBuff = [];

    protected override void OnCreated()
    {
        skillBase.doSkillSpawned += OnHaloSpawned;
        skillBase.doSkillDespawn += OnHaloDespawn;
    }

    public void OnHaloSpawned()
    {
        alreadyAffectBuff.Clear();
        foreach (var (side, characters) in CharacterManager.allCharacters)
            if (CharacterUtility.IsInUnion(side, skillBase.skillInfo.affectUnion))
                foreach (var character in characters)
                    if (!IsThing(character))
                        AffectOnce(character);
        GameEvent.Ins.OnCharacterSpawn += OnCharacterSpawn;
    }

    public void OnHaloDespawn()
    {
        GameEvent.Ins.OnCharacterSpawn -= OnCharacterSpawn;
        foreach (var (holder, overlay) in alreadyAffectBuff)
            if (holder)
                End(holder, overlay);
    }

    void OnCharacterSpawn(CharacterKind type, CharacterCom c)
    {
        if (CharacterUtility.IsInUnion(c, skillBase.skillInfo.affectUnion))
            AffectOnce(c);
    }

    void AffectOnce(CharacterCom c)
    {
        if (ExceptSelf && user && user.transform == c.transform)
            return;
        if (alreadyAffectBuff.ContainsKey(c.characterBuff))
            this.Log("已经影响过{0}", c.Object.Name);
        else
            Affect(c);
    }

    /// <summary>For those who don't have it yet.</summary>
    public virtual void Affect(CharacterCom c) { }

    protected virtual void End(CharacterBuff holder, BuffOverlayInfo? overlay) { }
}
