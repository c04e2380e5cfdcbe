namespace Game;

/// <summary>The rules for a new skill's position and rotation. Templates write both, as in "MountPoint User".</summary>
public struct SkillSpawnInfo : ITemplateValue
{
    public SkillSpawnType pos, rot;

    void ITemplateValue.Read(string text)
    {
        var words = text.Split(' ');
        if (words.Length != 2)
            throw new FormatException($"\"{text}\" should name what gives the position and what the rotation");
        (pos, rot) = (Enum.Parse<SkillSpawnType>(words[0]), Enum.Parse<SkillSpawnType>(words[1]));
    }
}
