using Game;

namespace GameUI;

/// <summary>The card of another player of the room, with as many heroes as it has icons.</summary>
public sealed class WorldBossPlayerInfoDialog : Component
{
    public CommonPlayerIcon PlayerIcon;
    public List<CommonHeroIconBase> HeroIcons = [];
    public Text txtBattlePower;

    public void Show(FakeWorldBossPlayerInfo info)
    {
        Object.Active = true;
        PlayerIcon.SetData(info.PlayerInfo);
        var heroes = info.HeroInfos.SelectMany(team => team).OfType<HeroInfo>().ToList();
        foreach (var (i, icon) in HeroIcons.Index())
        {
            icon.Object.Active = i < heroes.Count;
            if (i < heroes.Count)
                icon.SetData(heroes[i]);
        }
        txtBattlePower.Value = $"{heroes.Sum(hero => hero.BattlePoint):#,0}";
    }

    public void Hide() => Object.Active = false;
}
