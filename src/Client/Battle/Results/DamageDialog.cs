/*
 * Lists what each hero dealt, for both sides of a fight. Show stores the two lists in the dialog,
 * and SetData then turns each into rows and a total.
 */
using Game;

namespace GameUI;

/// <summary>Shows the damage dealt by each hero of both sides.</summary>
public sealed class DamageDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_Damage, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Damage/DamageDialog"]);

    public Place traMine, traEmeny;
    public Text txtMyTotalDamage, txtEnemyTotalDamage;

    public List<HeroDamageStatis> MyDamage { get; private set; } = [];
    public List<HeroDamageStatis> EnemyDamage { get; private set; } = [];

    /// <summary>
    /// The lists are kept by reference, not copied, so later changes to them reach the dialog's
    /// properties.
    /// </summary>
    public static void Show(List<HeroDamageStatis> mydamageList, List<HeroDamageStatis> enemydamageList) =>
        UI.Dialog.ShowUI<DamageDialog>(ThisInfo, dialog => (dialog.MyDamage, dialog.EnemyDamage) = (mydamageList, enemydamageList));

    public override void SetData()
    {
        Fill(traMine, txtMyTotalDamage, MyDamage, isMine: true);
        Fill(traEmeny, txtEnemyTotalDamage, EnemyDamage, isMine: false);
    }

    static void Fill(Place parent, Text label, List<HeroDamageStatis> lines, bool isMine)
    {
        // Summed before any row is made, because each row divides by it: 30 of a total of 120
        // shows as 25.00%.
        var total = lines.Sum(line => line.Damage);
        foreach (var line in lines)
            LoadDamageListItem(parent, new(total, line, isMine));
        label.Value = $"总计：{Colored.DarkGreen($"{MathF.Round(total):#,0}")}";
    }

    public static void LoadDamageListItem(Place parent, UIDamageInfo info) =>
        UI.LoadMenuAsInstance(parent, nameof(DamageListItem)).Get<DamageListItem>()!.SetData(info);
}
