namespace GameClient;

public partial class EquipInfo
{
    /// <summary>Puts this piece from the bag on a hero. What the hero wore in its slot goes to the bag.</summary>
    public void Set(HeroInfo hero, Action<bool>? onDone) => Client.DataPack.Request("Hero", "SetEquip", [hero.Data.ID, Data.ID, Index], _ =>
    {
        hero.WearFromBag(this);
        hero.CalcProperty();
        Client.EventMgr.SendEvent(EventEnum.Hero_WearEquipment, hero.Data.ID, Index);
        Client.EventMgr.SendEvent(EventEnum.Task_WearEquip);
    }, onDone);

    /// <summary>Moves this piece from its wearer to another hero. What that hero wore in its slot goes to the bag.</summary>
    public void Rob(HeroInfo newHero, Action<bool>? onDone)
    {
        var wearer = Hero!;
        Client.DataPack.Request("Hero", "RobEquip", [newHero.Data.ID, wearer.Data.ID, Data.EqIndex], _ =>
        {
            newHero.ReturnToBag(Data.EqIndex);
            wearer.UnsetEquip(Data.EqIndex);
            newHero.SetEquip(this);
            Hero = newHero;
            wearer.CalcProperty();
            newHero.CalcProperty();
            Client.EventMgr.SendEvent(EventEnum.Hero_WearEquipment, newHero.Data.ID, Index);
        }, onDone);
    }

    /// <summary>Takes this piece off its wearer and puts it into the bag.</summary>
    /// <param name="unInlay">Whether its gems go to the bag too.</param>
    public void Unset(bool unInlay, Action<bool>? onDone)
    {
        var wearer = Hero!;
        Client.DataPack.Request("Hero", "UnsetEquip", [wearer.Data.ID, Data.EqIndex, unInlay], reply =>
        {
            wearer.UnsetEquip(Data.EqIndex);
            wearer.CalcProperty();
            Index = reply[0].AsInt();
            Client.Equip.Set(this);
            Client.EventMgr.SendEvent(EventEnum.Hero_UnWearEquipment, wearer.Data.ID, Index);
            UpdateGems(reply[1].GetArray());
            Client.Bag.ApplyItemAmount(reply[2].GetArray(), null);
            Hero = null;
        }, onDone);
    }
}
