namespace Game;

/// <summary>Lets a fighter pass through others while a skill moves it.</summary>
struct FreePassage
{
    PathAgent? agent;
    float radius;

    public readonly bool IsOpen => agent;

    public void Open(CharacterCom character)
    {
        Close();
        agent = character.characterControl.agent;
        radius = agent.Radius;
        agent.Radius = 0;
    }

    /// <summary>Restores the radius of the fighter's agent.</summary>
    public void Close()
    {
        if (agent)
            agent.Radius = radius;
        agent = null;
    }
}
