namespace Game;

/// <summary>A life bar that can also show its fighter's nickname and kills.</summary>
public class HUDCharacterProgress : HUDProgressBase
{
    public Text NickNameLabel;
    public Text KillCountLable;

    public override void Watch(CharacterHealth? health)
    {
        if (health != characterHealth)
            NickNameLabel.Object.Active = KillCountLable.Object.Active = false;
        base.Watch(health);
    }

    public override void ChangeProgressColor(Color color)
    {
        base.ChangeProgressColor(color);
        NickNameLabel.Color = color;
    }

    public void InitName(string name)
    {
        NickNameLabel.Value = name;
        NickNameLabel.Object.Active = true;
    }

    public void SetKillCount(int killCount)
    {
        KillCountLable.Object.Active = killCount >= 1;
        KillCountLable.Value = $"{killCount}杀";
    }
}
