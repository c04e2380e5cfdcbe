namespace GameClient;

/// <summary>Gives skill points. Potions are used one at a time.</summary>
public class SkillPotion(SqliteDataReader reader) : ItemData(reader)
{
    public override void OnUse(int amount, object[] args, Action<bool>? onDone) => Client.DataPack.Request("Bag", "UseSkillPotion", [ID], reply =>
    {
        Client.Hero.SkillPoint!.SetValue(reply[0].AsInt(), reply[1].AsLong());
        SetAmount(reply[2].AsInt(), null);
        Client.EventMgr.SendEvent(EventEnum.Item_StaPotion_Use, ID, 1);
    }, onDone);
}
