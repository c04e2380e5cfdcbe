namespace Game;

/// <summary>
/// A halo without a buff of its own. The others buff every character of the skill's sides for as long as the skill lasts, including those
/// that spawn later.
/// </summary>
public class SkillBuffHaloBase : SkillBuffAssist
{
    /// <summary>When set, the user does not get the buff.</summary>
    public bool ExceptSelf;
    public int IconId;

    /// <summary>The characters buffed in this use, each with the application to stop at the end.</summary>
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

    /// <summary>Gives the buff to a character that doesn't have it yet.</summary>
    public virtual void Affect(CharacterCom c) { }

    protected virtual void End(CharacterBuff holder, BuffOverlayInfo? overlay) { }
}
