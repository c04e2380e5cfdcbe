/*
 * Turns a grade into the look of a hero card: which effect objects are on, the portrait's material
 * and the name's colour. Both SetHeroData overloads store their input and end in SetHeroIconEff,
 * which sets each of these again, so an icon can be reused for another hero. The static colour
 * methods need no instance.
 */
namespace GameUI;

/// <summary>The sparks and lights that a hero's grade adds to its icon, and the colour of its name.</summary>
public class HeroIconGradeEffect : Component
{
    static readonly Color[] GradeColors =
    [
        new(.80392f, .98431f, .98039f),
        new(.43529f, .86666f, .29803f),
        new(0, .89803f, 1),
        new(.87451f, .33333f, 1),
        new(1, .93333f, 0),
        new(1, .12549f, .12549f),
    ];

    /// <summary>The portrait's material at grade 5, and at every other grade.</summary>
    public Material dissolveForHair;
    public Material? defualtIcon;
    public Color nameShadow = Color.Black;

    /// <summary>For grades 4 and 5.</summary>
    public List<SceneObject> Fires = [];

    /// <summary>For grades 3 to 5.</summary>
    public List<SceneObject> RunEffs = [];
    public HeroIconHairDissolveEffect hairDiss;

    CommonHeroIconBase? imgicon;
    Image? icon;
    int grade;

    public void SetHeroData(int grade, CommonHeroIconBase heroIcon)
    {
        imgicon = heroIcon;
        SetHeroData(grade, heroIcon.sprIcon);
    }

    public void SetHeroData(int grade, Image? portrait)
    {
        this.grade = grade;
        icon = portrait;
        SetHeroIconEff();
    }

    void SetHeroIconEff()
    {
        // Only the entry for this grade is on: grade 5 lights Fires[1] and RunEffs[2], grade 3
        // only RunEffs[0], and a lower grade none.
        for (var i = 0; i < Fires.Count; i++)
            Fires[i].Active = grade == i + 4;
        for (var i = 0; i < RunEffs.Count; i++)
            RunEffs[i].Active = grade == i + 3;
        hairDiss.Active = grade == 5;
        hairDiss.setMat(dissolveForHair);
        if (icon)
            icon.Material = grade == 5 ? dissolveForHair : defualtIcon;
        if (imgicon)
            SetNameColor(grade, imgicon.labName, nameShadow);
    }

    public static void SetNameColor(int grade, Text? label, Color shadow)
    {
        if (!label)
            return;
        label.Color = GetColor(grade);
        // GetOrAdd reuses a shadow that is already there, so repeated calls on one label do not
        // stack shadows.
        var below = label.Object.GetOrAdd<Engine.Shadow>();
        below.Color = shadow;
        below.Offset = new(2, -2);
    }

    /// <summary>
    /// Grade 1 takes entry 0 and grade 6 entry 5; a grade outside that range gives white instead of
    /// an index error.
    /// </summary>
    public static Color GetColor(int grade) => grade is >= 1 and <= 6 ? GradeColors[grade - 1] : Color.White;
}
