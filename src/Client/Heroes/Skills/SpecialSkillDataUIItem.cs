/*
 * Draws one grade of a special skill as stars, title, description and bonus lines. SetData stores
 * the grade and draws it; ResumItem draws again from the stored one, so RefreshData has to cope
 * with being called before any was set.
 */
namespace GameUI;

/// <summary>One grade of the special skill: its name, stars and bonuses.</summary>
public sealed class SpecialSkillDataUIItem : BaseItem
{
    const string AttributeLine = "<Color=#053945FF>{0}</Color><Color=#359040FF>{1}</Color>";
    const string PercentLine = "<Color=#053945FF>{0}</Color><Color=#359040FF>{1}%</Color>";

    public List<SceneObject> goStars = [];
    public Text txtTitle;
    public Text txtDescribe;
    public Text txtAtt;

    HeroSpecialSkillData? data;

    public void SetData(HeroSpecialSkillData data)
    {
        this.data = data;
        RefreshData();
    }

    public override void ResumItem(Action? onDone = null)
    {
        base.ResumItem(onDone);
        RefreshData();
    }

    public void RefreshData()
    {
        if (data == null)
            return;
        // Indexes start at 0, so grade 3 lights stars 0, 1 and 2.
        foreach (var (i, star) in goStars.Index())
            star.Active = i < data.Grade;
        txtTitle.Value = data.Name;
        txtDescribe.Value = data.Describe;
        // Flat bonuses come before percentages. If all four parts are empty, a text saying so is
        // shown instead.
        var bonuses = PrimaryAttr.ToString(AttributeLine, data.BaseAttr)
            + ExtraBuff.ToString(AttributeLine, data.BaseBuff)
            + PrimaryAttr.ToString(PercentLine, data.PercentAttr)
            + ExtraBuff.ToString(PercentLine, data.PercentBuff);
        txtAtt.Value = bonuses == "" ? "无属性加成" : bonuses.TrimEnd('\n');
    }
}
