namespace Server.Game;

/// <summary>One entry of a hero's "Skill" array: [skill, grade, unlocked, level].</summary>
sealed class HeroSkill(JsonArray entry)
{
    public int Grade { get => entry[1].Int(); set => entry[1] = value; }
    public bool Unlocked { get => entry[2].Is(); set => entry[2] = value; }
    public int Level { get => entry[3].Int(); set => entry[3] = value; }
}
