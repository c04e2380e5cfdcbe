namespace GameUI;

/// <summary>Fills the row of skill icons that the dialogs about a hero share.</summary>
static class SkillIcons
{
    /// <summary>Icons without a skill are hidden; skills without an icon are left out.</summary>
    public static void Fill(List<CommonItemIcon> icons, List<SkillInfo> skills)
    {
        for (var i = 0; i < icons.Count; i++)
            icons[i].Object.Active = i < skills.Count;
        foreach (var (icon, skill) in icons.Zip(skills))
        {
            icon.sprIcon!.Sprite = AtlasManager.GetSprite(skill.Data.Icon!);
            icon.sprFrame!.Sprite = AtlasManager.GetSprite($"Frame_FG_Rating_{skill.Rating - 1}");
            icon.labName!.Value = skill.Data.Name;
        }
    }
}
