/*
 * Shows four ends or outcomes of a boss fight, each in a fight of its own. Fight hides the current
 * menu and the city's camera, starts the stage and lets the boss fight run for three seconds. Each
 * screen then brings about its result, and Leave closes the dialog and the game before the city is
 * shown again.
 */
using Game;
using GameClient;
using GameUI;

namespace Desktop.Tour;

/// <summary>How fights end: a great one of the campaign is beaten, then lost, the time runs out, and who has dealt how much.</summary>
sealed class Results : IFeature
{
    public void Walk(Guide guide)
    {
        guide.Screen("Victory", () =>
        {
            Fight();
            // Nothing here opens the winning dialog: it has to follow from the death of the
            // enemies, so Await watches for it.
            foreach (var foe in GameModeCampaign.Ins!.WaveEnemies)
                foe.characterHealth.Suicide();
            Await(UIType.Dialog_AdventureWin);
        }, Leave, 2.5f);
        guide.Screen("Defeat", () =>
        {
            Fight();
            GameModeCampaign.Ins!.Fail();
            Await(UIType.Menu_Defeat);
        }, Leave);
        guide.Screen("TimeUp", () =>
        {
            Fight();
            UI.Interface.ShowTimeUp();
        }, Leave, 1);
        guide.Screen("Damage", () =>
        {
            Fight();
            DamageDialog.Show(UIInterface.MineDamageStatis, UIInterface.EnemyDamageStatis);
        }, Leave, 2);

        void Fight()
        {
            UI.Dialog.GetBaseUI(UI.Dialog.CurrentMenu)!.HideUI();
            City.Active = false;
            var stage = Client.Campaign[1020]!;
            stage.StartGame(null);
            guide.Until(() => GameManager.ins && GameManager.ins.gameStarted);
            stage.FightBoss(null);
            guide.Until(() => GameModeCampaign.Ins is { IsFightingBoss: true, State: CampaignGameState.Fight });
            guide.Seconds(3);
        }

        // Until gives up after 20 seconds by default, so a dialog that does not come can't hold up
        // the tour for ever.
        void Await(UIType result) => guide.Until(() => UI.Dialog.CurrentDialog == result);

        void Leave()
        {
            UI.Dialog.CloseUI();
            Client.Game.CloseGame(null);
            guide.Until(() => Scenes.Current == "EmptyScene");
            City.Active = true;
        }
    }

    static Camera City => BackGroundMovement.instance!.BgCamera;
}
