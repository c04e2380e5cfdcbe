/*
 * Lights up a picture according to the grade of its item or equipment. The setters store the
 * picture and its source, CheckFlow attaches an ItemFlowLight, and the Open methods clear the old
 * look before they choose a new one. That order matters: Clear needs imgIcon and ShowFlow needs
 * flow. The fields info, data and grade keep their values between calls.
 */
namespace GameUI;

/// <summary>The shine of precious items and equipment: a flowing light on the picture from grade 5, and running sparks at grade 6.</summary>
public sealed class ItemEffect : Component
{
    const int FlowGrade = 5;
    const int TopGrade = 6;

    public SceneObject RunEff;

    /// <summary>The material that flow lights copy.</summary>
    public Material mat;

    /// <summary>The material of a soul stone's picture; null is the default look.</summary>
    public Material? hairNoDIss;
    public float normalFlowHight = -.035f;
    public float HLFlowHight = -.045f;
    public Color FlowmatColorGrade5 = new(.46274f, .46274f, .46274f);
    public Color FlowmatColorGrade6 = new(1, 0, .3098f);

    EquipInfo? info;
    ItemData? data;
    Widget imgIcon;
    HeroIconGradeEffect? heroIconEff;
    ItemFlowLight flow;
    /// <summary>
    /// Matches neither FlowGrade nor TopGrade, so equipment shows no flow until a grade is set.
    /// </summary>
    int grade = -1;

    public void SetItemData(ItemData Data, Image Icon)
    {
        // Stored first, because OpenItemEffect switches on this field.
        data = Data;
        if (Data is not RewardHero)
        {
            SetItemData(Data.Grade, Icon);
            return;
        }
        // Heroes get an effect of their own, made for the first hero and reused for later ones.
        if (!heroIconEff)
            heroIconEff = (HeroIconGradeEffect)Object.GetOrAdd<ItemHeroEffectAutoLoad>().LoadEff(false, Place);
        heroIconEff.SetHeroData(Data.Grade, Icon);
    }

    public void SetItemData(int Grade, Image Icon)
    {
        grade = Grade;
        imgIcon = Icon;
        CheckFlow();
        OpenItemEffect();
    }

    public void SetEquipInfo(EquipInfo? Info, Image Icon)
    {
        info = Info;
        imgIcon = Icon;
        CheckFlow();
        OpenEquipEffect();
    }

    /// <summary>Shows the flow of grade 5 on any picture.</summary>
    public void SimpleFlowEffect(Widget Icon, float speedX)
    {
        imgIcon = Icon;
        CheckFlow();
        // Must come before SetShader, which puts a new material on the picture that Clear would
        // wipe.
        Clear();
        var color = FlowmatColorGrade5;
        flow.SetShader(color.R, color.G, color.B, color.A, normalFlowHight, speedX);
    }

    public void RemoveFlowEffect(Widget icon)
    {
        if (icon.Object.Get<ItemFlowLight>() is { } light)
            icon.Object.Remove(light, now: true);
        icon.Material = null;
    }

    /// <summary>Makes sure that the picture has a flow light.</summary>
    public void CheckFlow()
    {
        flow = imgIcon.Object.GetOrAdd<ItemFlowLight>();
        // A material that is already set stays. Without one, DelayVisible returns before it makes
        // a copy to show.
        if (!flow.flowMat)
            flow.flowMat = mat;
    }

    public void OpenItemEffect()
    {
        Clear();
        switch (data)
        {
            // These kinds get no effect at any grade. RewardVIPCard is excepted from
            // ItemClass.Other and can still reach the grade case.
            case null or { ItemType: ItemType.BossBuff } or { ItemClass: ItemClass.Other, ItemType: not ItemType.RewardVIPCard }:
                break;
            case { ItemType: ItemType.RewardEquip }:
                OpenEquipEffect();
                break;
            // Stands before the grade case, so a soul stone of grade 5 gets this material and no
            // flow.
            case { ItemType: ItemType.SoulStone }:
                imgIcon.Material = hairNoDIss;
                break;
            case { Grade: >= FlowGrade }:
                grade = data.Grade;
                ShowFlow();
                break;
        }
    }

    public void OpenEquipEffect()
    {
        Clear();
        if (info == null && data == null)
            return;
        // The grade of info wins: 6 there replaces a stored 5. Without info the stored grade
        // stays.
        grade = info?.Grade ?? grade;
        if (grade is FlowGrade or TopGrade)
            ShowFlow();
    }

    void Clear()
    {
        RunEff.Active = false;
        imgIcon.Material = null;
    }

    void ShowFlow()
    {
        var isTop = grade == TopGrade;
        var color = isTop ? FlowmatColorGrade6 : FlowmatColorGrade5;
        // Grade 6 gets FlowmatColorGrade6, HLFlowHight and the sparks; grade 5 gets the other
        // colour and height, without sparks.
        flow.SetShader(color.R, color.G, color.B, color.A, isTop ? HLFlowHight : normalFlowHight);
        RunEff.Active = isTop;
    }
}
