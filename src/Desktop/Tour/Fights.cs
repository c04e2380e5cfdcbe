/*
 * Takes pictures of two campaign fights, one against an ordinary wave and one against the boss.
 * Show starts the stage and waits until the wanted fight is running, and Leave closes the game and
 * switches the interface camera back on.
 */
using Game;
using GameClient;
using GameUI;

namespace Desktop.Tour;

/// <summary>The idle fight of the campaign and a great one, without the interface.</summary>
sealed class Fights : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Screen("Wave", () => Show(1012, boss: false), Leave);
        guide.Screen("GreatOne", () => Show(1010, boss: true), Leave);

        void Show(int stage, bool boss)
        {
            MainUICamera.instance.UICamera.Active = false;
            Client.Campaign[stage]!.StartGame(null);
            guide.Until(() => GameManager.ins && GameManager.ins.gameStarted);
            if (boss)
                Client.Campaign[stage]!.FightBoss(null);
            // The flag is compared along with the state, since the state alone does not tell a
            // wave from the boss.
            guide.Until(() => GameModeCampaign.Ins!.IsFightingBoss == boss && GameModeCampaign.Ins.State == CampaignGameState.Fight);
        }

        void Leave()
        {
            Client.Game.CloseGame(null);
            guide.Until(() => Scenes.Current == "EmptyScene");
            MainUICamera.instance.UICamera.Active = true;
        }
    }
}
