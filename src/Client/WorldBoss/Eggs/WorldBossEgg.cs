namespace GameClient;

/// <summary>A skill that drops during the fight and is cast when the player picks it up.</summary>
public class WorldBossEgg(int eggID, float duration)
{
    public readonly int EggID = eggID;

    /// <summary>Seconds that it stays on the screen.</summary>
    public readonly float Duration = duration;
    public readonly SkillData SkillData = Client.Skill[eggID]!;
}
