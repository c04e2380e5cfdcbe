/*
 * Gives scripts their hold on the camera, sounds, screen effects, enemies and the victory. Most
 * methods pass straight on to the shared camera, audio or effect objects and return at once. Those
 * that return IEnumerator do nothing until they are run as routines. Effects that are switched on,
 * such as the camera clip and the spawn effect, last until their counterpart is called.
 */
using System.Collections;
using GameUI;

namespace Game;

// What scripts do with the camera, the screen, the enemies and the end of the fight.
public partial class GameModeTutorial
{
    const float SmokeDelay = .6f;

    static readonly Color Violet = new(.78f, .52f, .84f, 1);

    public void SetCameraAngle() => SetCamera(8.8f, new(41.22f, -42.63f, 0), damping: 2, distance: 8.73f, forward: -1.2f);
    public void SeDefaulttCameraAngle() => SetCamera(7.1f, new(36, -51.9f, 0), damping: 2);
    public void SetMoveCameraAngle() => SetCamera(8.94f, new(31, -30, 0), damping: 2, distance: 9.7f, forward: 2.98f);
    public void SetPlayCameraAngle() => SetCamera(10, new(41.22f, -27.05f, 0), damping: 4, distance: 8.73f, forward: 1.88f);

    /// <summary>
    /// Distance and forward stay as they were when left out. SeDefaulttCameraAngle after
    /// SetPlayCameraAngle therefore keeps distance 8.73 and forward 1.88.
    /// </summary>
    static void SetCamera(float height, Vector3 angles, float damping, float? distance = null, float? forward = null)
    {
        var camera = QarnCamera.Instance;
        camera.Height = height;
        camera.RotOffset = angles;
        camera.Distance = distance ?? camera.Distance;
        camera.Forward = forward ?? camera.Forward;
        camera.PositionDamping = camera.RotationDamping = damping;
        camera.MinFallowDis = .2f;
    }

    /// <returns>The clip's length in seconds.</returns>
    public float AnimateCamera(string anim)
    {
        var clip = AnimationClip.Find(anim);
        if (!clip)
            throw new ArgumentException($"There is no clip {anim}.");
        var player = QarnCamera.Instance.Object.GetOrAdd<ClipPlayer>();
        // StopAnimateCamera leaves the player on the camera but inactive, so it has to be woken
        // before it can play again.
        player.Active = true;
        player.Add(clip, anim);
        player.Play(anim);
        return clip.Length;
    }

    /// <summary>Stops the music, too.</summary>
    public void StopAnimateCamera()
    {
        if (QarnCamera.Instance && QarnCamera.Instance.Object.Get<ClipPlayer>() is { } player)
            player.Active = false;
        AudioController.Instance.StopBGM();
    }

    public void CameraShake(int count, Vector3 amount, Vector3 rot, float dis, float speed, float decay) =>
        Engine.CameraShake.ShakeAll(count, amount, rot, dis, speed, decay, gameTime: false);

    public void FadeOut(float time) => GameLuaInterface.FadeOut(time);
    public void FadeIn(float time) => GameLuaInterface.FadeIn(time);

    /// <summary>Washes the screen in violet.</summary>
    public void ScreenColorMulti(float time)
    {
        // Violet holds for 95% of the time and then runs to white, which leaves a multiplied
        // picture unchanged, so the effect ends without a jump. Over 2 seconds, the change takes
        // the last 0.1.
        var gradient = new Gradient { Colors = { (0, Violet), (.95f, Violet), (1, Color.White) }, Alphas = { (0, 1), (1, 1) } };
        QarnScreenColorMultiHolder.ins!.StartAnim(time, gradient, -1);
    }

    public void ShowBlackScreen() => BlackScreen_Tutorial.Show();
    public void HideBlackScreen() => BlackScreen_Tutorial.Close();

    public void ShowPoem()
    {
        AudioController.Instance.PlayGuideAudio("tutorial_FirstStartGame_Poem");
        AdventurePoemDialog.Show();
    }

    /// <summary>While it is on, everybody who enters the fight does so with an effect.</summary>
    public void RegisterSpawnEffect(bool register)
    {
        // Each call with true adds the handler once more, and a second one would double the
        // effect. Match it with one call with false.
        if (register)
            GameEvent.Ins.OnCharacterSpawn += ShowSpawnEffect;
        else
            GameEvent.Ins.OnCharacterSpawn -= ShowSpawnEffect;
    }

    static void ShowSpawnEffect(CharacterKind kind, CharacterCom c) =>
        Spawn(GameObjectManager.Ins.EnemySpawnEffect, c.transform.Position, Quaternion.Identity);

    static void Spawn(SceneObject? effect, Vector3 position, Quaternion rotation)
    {
        if (effect)
            Pool.SpawnEffect(effect, position, rotation);
    }

    public void SetCurrentBatchEnemy(List<Enemy> enemies, int batch)
    {
        BatchEnemies = enemies;
        if (Door)
        {
            foreach (var enemy in enemies)
            {
                // doorMask is the number of a bit, not a mask. For 5, 1 << 5 is 32, and the
                // enemies lose that one area but keep the rest of theirs.
                enemy.characterControl.agent.Areas &= ~(1 << Door.doorMask);
                enemy.characterAi.AutoFindPath = true;
            }
        }
        // Listeners get the places of the enemies, in the order of the list, and not the enemies
        // themselves.
        var places = enemies.Select(enemy => enemy.transform).ToArray();
        Client.EventMgr.SendEvent(EventEnum.GameScene_CreateMonsters, Client.Game.Mode, Client.Game.MapData!.MapID, batch, places);
    }

    public IEnumerator ShowBossEffect(Enemy enemy)
    {
        // The position is read after the wait, so the smoke rises where the enemy stands by then.
        yield return Wait.Seconds(SmokeDelay);
        AudioController.Instance.PlayGameSfx("Audio/Audio_Enemy_Show");
        Spawn(GameObjectManager.Ins.tutorialSmoke, enemy.transform.Position, Quaternion.Identity);
    }

    /// <summary>Gives the first living boss the screen's life bar.</summary>
    public void DealWithBoss()
    {
        // Find gives null when no boss lives, and the bar is then left as it is.
        if (Boss.bossList.Find(boss => boss.characterHealth.isAlive) is var first && first)
            uiInterface?.ShowBossHP(first.EnmeyCom!.enemyDef!, first.characterHealth);
    }

    public void ClearAllRunes()
    {
        var runes = Scenes.FindObject("Skill_Runes");
        if (!runes)
            return;
        // The runes are only made inactive and stay in the scene.
        foreach (var place in runes.GetAllBelow<Place>())
            place.Object.Active = false;
    }

    public void SkipTutorial() => OnSkip?.Invoke();

    /// <summary>Wins as soon as the game is no longer held.</summary>
    public IEnumerator AfterStoryGameWin(CharacterCom lastCharacter)
    {
        // Checked before the first wait, so a game that isn't held is won without losing a frame.
        while (gameManager.holdGame)
            yield return Wait.Frame;
        gameManager.GameWin(lastCharacter);
    }
}
