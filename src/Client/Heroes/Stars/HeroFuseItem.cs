using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A hero who can gain a star, and how much of what that takes is at hand.</summary>
public class HeroFuseItem : ListCell<HeroInfo>, IPointerClick
{
    public CommonHeroIconBase heroIcon;
    public Text txtProress;
    public SceneObject goSelected;
    public Slider slider;

    public override void RefreshData()
    {
        var progress = info.GetFuseProgress;
        Object.Name = $"{info.Data.ID}";
        heroIcon.SetData(info);
        goSelected.Active = HeroFuseDialog.instance!.chooseHero == info;
        txtProress.Value = $"{progress * 100:0}%";
        slider.Value = progress;
        LinkFocus();
    }

    /// <summary>Arrow keys lead from the first column to the button that the dialog is for, and from there to the chosen hero.</summary>
    void LinkFocus()
    {
        var dialog = HeroFuseDialog.instance!;
        if (Object.Get<FocusItem>() is not { } cell || dialog.btnRank.Object.Get<FocusItem>() is not { } button)
            return;
        cell.Left = itemIndex % dialog.loopListMat.rowCount == 0 ? button : null;
        if (goSelected.Active || !(button.Right && button.Right.IsActive))
            button.Right = cell;
    }

    public virtual void OnPointerClick(PointerEvent e) => HeroFuseDialog.instance!.ChooseHero(info);
}
