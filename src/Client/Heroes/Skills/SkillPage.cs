namespace GameUI;

/// <summary>A hero's special skill at its present and its next grade, with the cost of the step between them.</summary>
public sealed class SkillPage : Component
{
    public SpecialSkillDataUIItem NowData;
    public SpecialSkillDataUIItem NextData;

    /// <summary>Everything that is shown only while there is a next grade.</summary>
    public SceneObject goTip;
    public RectPlace rtItemTipPos;

    protected override void OnEnabled()
    {
        if (CharacterBoard.instance)
            SetData(CharacterBoard.ShowHeroInfo);
    }

    public void SetData(HeroInfo? info)
    {
        if (info?.HeroSpecialSkill is not { Data: { } now } special)
            return;
        NowData.SetData(now);
        NextData.Object.Active = goTip.Active = special.NextData != null;
        if (special.NextData is not { } next)
            return;
        NextData.SetData(next);
        SetItemTip(now.NeedItems);
    }

    public void SetItemTip(List<ItemAmount> items)
    {
        while (rtItemTipPos.ChildCount < items.Count)
            UI.LoadInstance(rtItemTipPos, "UI/Item/ItemAmountTipItem");
        for (var i = 0; i < rtItemTipPos.ChildCount; i++)
        {
            var tip = rtItemTipPos.Child(i).Object;
            tip.Active = i < items.Count;
            if (i < items.Count)
                tip.Get<ItemAmountTipItem>()!.SetHeldData(items[i]);
        }
    }

    /// <summary>Tells the player which item is missing and where to get it.</summary>
    public static void TellMissing(ItemAmount item)
    {
        TextTip.Show($"{item.Data.Name}数量不足");
        ItemInfoTipDialog.Show(item.Data);
    }
}
