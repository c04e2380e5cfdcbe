using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>The base for fighter tests: a minimal battle scene with round constants.</summary>
public abstract class BattleTest : ClientTest
{
    protected BattleTest()
    {
        var game = Client.Game;
        game.Mode = GameMode.Campaign;
        (game.Critical, game.Crirical_a, game.Crirical_b) = (1.5f, .01f, .1f);
        (game.DeArmor, game.Restraint, game.Dodge, game.Hit) = (.01f, .2f, .01f, .05f);
        (game.Vampirism, game.Tough, game.DeControl, game.DeDebuff, game.DeDamage) = (.5f, .01f, .5f, .3f, .01f);
        Resources.Load<SceneObject>("battle/rules")!.Clone();
        GameManager.ins.gameModeBase = new() { gameManager = GameManager.ins }; // The base mode has no road and no waves.
        Frames();
    }

    /// <summary>Creates an idle fighter whose components stay disabled until the test uses them.</summary>
    protected static CharacterHealth Fighter(CharacterUnion side, Vector3 at = default, float life = 100, EthincType people = EthincType.None, int level = 1)
    {
        var fighter = Resources.Load<SceneObject>("hero/jianke")!.Clone(at, Quaternion.Identity).Get<Character>()!;
        fighter.characterState.union = fighter.characterAttack.allyUnion = side;
        fighter.characterAttack.enemyUnion = ~side;
        fighter.characterState.heroInfo = fighter.info = Heroes.Make(people, level);
        (fighter.characterHealth.HPMax, fighter.characterHealth.HP) = (life, life);
        CharacterManager.TryAddCharacter(fighter.characterState);
        return fighter.characterHealth;
    }

    /// <summary>Creates a hero or enemy that can fight.</summary>
    internal static CharacterHealth Champion(CharacterUnion side, Vector3 at, int slot = 0, string body = "jianke")
    {
        var model = Resources.Load<SceneObject>($"hero/{body}")!.Clone(at, Quaternion.Identity);
        CharacterCom kind = side == CharacterUnion.Union_2 ? Hero.SetPrefabToHero(model, slot) : Game.ArenaEnemy.SetPrefabToArenaEnemy(model);
        var info = Heroes.Make(EthincType.None, 1);
        var data = info.Data.Data;
        (data.AttackRate, data.AttackRange, data.MoveSpeed, data.Earnings) = (1, 2, 5.5f, 1);
        info.FightAttr = new() { Attack = 10, Life = 100 };
        foreach (CharacterCom part in new CharacterCom[] { kind.characterState, kind.characterHealth, kind.characterControl, kind.characterAttack })
            part.OnApplyHeroInfo(info, false);
        kind.characterAttack.OnFinishApplyHeroInfo();
        return kind.characterHealth;
    }

    /// <summary>Adds the camera of a fight that has begun, which looks down so steeply.</summary>
    protected static Place Watch(float pitch)
    {
        GameManager.ins.NotInBattle = false;
        var view = new SceneObject("camera") { Tag = "MainCamera" };
        view.Add<Camera>();
        view.Add<QarnCamera>().RotOffset = new(pitch, 0);
        view.Place.Position = new(0, 8, -12);
        view.Place.Angles = new(pitch, 0);
        return view.Place;
    }
}
