namespace Game;

/// <summary>Lets a fighter act by itself, as its strategy says.</summary>
public class CharacterAI : CharacterCom
{
    /// <summary>Seeks and engages enemies.</summary>
    public bool AutoFindPath { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Casts also what the player could cast.</summary>
    public bool AutoUseSkill { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>Steps out of the way of enemies' skills.</summary>
    public bool AutoAvoidSkill { get; set; }
    public AIBase? AI { get; private set; }

    public void InitAI(AIBase ai) => throw new NotImplementedException();
}
