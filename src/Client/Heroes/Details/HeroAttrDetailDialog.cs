/*
 * Recalculates a hero's properties, then shows the hero's figure and one text of the primary
 * attributes followed by the extra bonuses.
 */
namespace GameUI;

/// <summary>All attributes of a hero, each with its bonus.</summary>
public class HeroAttrDetailDialog : DialogUI
{
    const string Format = "<Color=#31637AFF>{0}</Color> <Color=#31637AFF>{1}</Color> <Color=green>{2}</Color>";

    public static BaseUIInfo ThisInfo = new(
        UIType.Dialog_HeroAttrDetail, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/Character/HeroAttrDetailDialog"]);

    public Text Content;
    public HeroFigure figure;

    public static void Show(HeroInfo hero) => UI.Dialog.ShowUI<HeroAttrDetailDialog>(ThisInfo, dialog => dialog.SetData(hero));

    public void SetData(HeroInfo hero)
    {
        hero.CalcProperty();
        figure.Hero = hero.Data.Data.Prefab;
        // Base and bonus are made whole separately, so the two shown numbers may not add up
        // exactly to the hero's total.
        Content.Value = PrimaryAttr.ToString(Format, hero.BaseAttr.ToInt(), hero.PlusAttr.ToInt())
            + ExtraBuff.ToString(Format, hero.BaseBuff.ToInt(), hero.PlusBuff.ToInt());
    }
}
