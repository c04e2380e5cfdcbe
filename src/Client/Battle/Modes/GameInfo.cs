namespace GameClient;

/// <summary>The data of one fight: the team, the rewards and the state before it began.</summary>
public class GameInfo
{
    /// <summary>Set by the code that starts the fight.</summary>
    public TeamInfo? Team
    {
        get;
        set
        {
            // Both teams may have the same heroes, who would get back what the former was lent.
            if (field != value)
                field?.RemoveExtraEffect();
            field = value;
        }
    }

    public ExpState MeOldExp;

    /// <summary>In the order of the team.</summary>
    public List<ExpState>? HerosOldExp;
    public readonly GameReward Reward = new();

    /// <summary>The stars of the victory.</summary>
    public int ClearRank;

    /// <summary>Whether no hero died.</summary>
    public bool NotHurt;

    /// <summary>The seconds that a scripted fight took to win.</summary>
    public float timePassLevel;

    public void Reset()
    {
        MeOldExp.Reset();
        HerosOldExp = null;
        Reward.Reset();
        ClearRank = 0;
    }

    public void ResetAll()
    {
        Reset();
        Team = null;
    }

    /// <summary>Gives the team's heroes their combos and what the player lends them: artifact, office, stamp and buffs.</summary>
    public void MakeExtraEffect()
    {
        if (Team == null)
            return; // The player has left the fight.
        // A hero can stand in several teams and carries the combos of the one that was last edited.
        Team.FindComboSkill();
        Team.LoadArtifact(Client.Me.Artifact);
        Team.LoadOfficer(Client.Officer.GetNowOfficer(), Client.Officer.GetNowStamp());
        Team.LoadTimeBuff(Client.Me.TimeBuff);
        Team.LoadBuff(Client.Buff.MyBuffs);
        Team.MakeExtraEffect();
    }

    public void RecodeNowExp()
    {
        MeOldExp = Client.Me.Level.DumpState();
        HerosOldExp = Team!.Heros.ConvertAll(hero => hero?.Level.DumpState() ?? default);
    }
}
