namespace GameUI;

/// <summary>The widgets of one skill in a skill panel that a script lays out.</summary>
public sealed class SingleSkill
{
    public Image? sprIcon;
    public Image? sprFrame;
    public Text? labName;
    public Text? labLv;
    public Text? labCoin;
    public SkillAddButton? butAdd;
    public SceneObject? skillChooseFlag;
    public Image? sprUpgradeButton;
}
