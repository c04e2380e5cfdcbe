namespace GameClient;

/// <summary>What a skill gives to all heroes of an account.</summary>
public class BuffInfo(int skillID)
{
    int level;

    public int SkillID => skillID;
    public virtual int Level { get => level; set => level = Math.Max(value, 0); }
}
