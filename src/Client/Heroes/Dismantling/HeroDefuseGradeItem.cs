namespace GameUI;

/// <summary>Ticks or unticks all heroes of one grade on the <see cref="HeroDefusePage"/>.</summary>
public class HeroDefuseGradeItem : Component, IPointerClick
{
    public int Grade;
    public SceneObject goSelected;

    bool isSelect;

    public void SetSelected(bool isSelect) => goSelected.Active = this.isSelect = isSelect;

    /// <param name="isUpdateAll">The heroes' ticks follow.</param>
    public void DoSelect(bool isSelect, bool isUpdateAll)
    {
        SetSelected(isSelect);
        if (isUpdateAll)
            HeroDefusePage.instance!.SelectHeroGrade(isSelect, Grade);
    }

    public void Deslected(int grade)
    {
        if (grade == Grade)
            DoSelect(false, false);
    }

    public virtual void OnPointerClick(PointerEvent e) => DoSelect(!isSelect, true);
}
