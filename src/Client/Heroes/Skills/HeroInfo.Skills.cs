namespace GameClient;

public partial class HeroInfo
{
    /// <summary>The skills that the hero's details tag as being in use. Only scripts add to it.</summary>
    public readonly List<SkillInfo> UseSkill = [];

    /// <summary>Raises the special skill by one grade.</summary>
    public void UpgradeSpecialSkill(Action<bool>? OnDone) => Client.DataPack.Request("Hero", "UpgradeSpecialSkill", [Data.ID], reply =>
    {
        var grade = HeroSpecialSkill!.Grade = reply[0].AsInt();
        Client.Bag.ApplyItemAmount(reply[1].GetArray(), null);
        CalcProperty();
        Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeSpecialSkill, Data.ID, grade);
    }, OnDone);
}
