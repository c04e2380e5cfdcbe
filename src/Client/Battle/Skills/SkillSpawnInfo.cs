namespace Game;

/// <summary>Where a new skill stands and how it is turned; in templates "MountPoint User".</summary>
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
