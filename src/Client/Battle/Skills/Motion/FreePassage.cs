namespace Game;

/// <summary>Lets a fighter pass through others while a skill moves it.</summary>
struct FreePassage
{
    CharacterControl? control;

    public readonly bool IsOpen => control;

    public void Open(CharacterCom character)
    {
        Close();
        control = character.characterControl;
        control.agent.Radius = 0;
    }

    /// <summary>Restores the radius of the fighter's agent.</summary>
    public void Close()
    {
        if (control)
            control.agent.Radius = control.BodyRadius;
        control = null;
    }
}
