namespace GameClient;

public partial class ModHero
{
    const int MaleLead = 8001;
    const int FemaleLead = 8002;
    const int EntriesPerKind = 1000;

    /// <summary>
    /// Saves the lead whom a new player has picked, for <see cref="FirstUnlock"/> to grant. That request carries only the name,
    /// so the choice travels as a script value.
    /// </summary>
    public void ChooseLead(int id, Action onSaved) => Client.DataPack.Request("System", "SetScriptValue", ["ChooseHero.Lead", id], _ => onSaved());

    /// <summary>The story's rows are written for the male lead. For a player who picked the female one, the two change places.</summary>
    /// <param name="id">A speaker or an item.</param>
    public int CastLead(int id)
    {
        if (Client.Me.DefaultRoleID / EntriesPerKind != FemaleLead)
            return id;
        return id switch
        {
            MaleLead * EntriesPerKind + 1 => Client.Me.DefaultRoleID,
            FemaleLead => MaleLead,
            _ => id,
        };
    }
}
