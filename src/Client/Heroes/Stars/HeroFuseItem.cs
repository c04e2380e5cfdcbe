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
    }

    public virtual void OnPointerClick(PointerEvent e) => HeroFuseDialog.instance!.ChooseHero(info);
}
