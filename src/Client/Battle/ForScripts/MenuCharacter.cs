/*
 * Builds an avatar from a model: one CreateMenuCharacter picks the spawn point, the other clones
 * the model, and SetPrefabToMenuCharacter turns the clone into a character. OnStarted hangs the
 * name tag on the head, and UpdateShowName refreshes it when the name or guild events arrive.
 * OnDisabled stores the position that the next creation reads back.
 */
namespace Game;

/// <summary>The player's avatar in a menu scene, with a name tag. It reappears where it last stood.</summary>
public class MenuCharacter : CharacterCom
{
    /// <summary>The key under which the position is stored, as x_z.</summary>
    public const string Originpos = "originPos";

    static Vector3 _spawnPos;

    SceneObject? _playerHud;
    Text? _nameText;

    public static MenuCharacter? CreateMenuCharacter(SceneObject model)
    {
        // The stored text must split into exactly two numbers: "3_40" gives x 3 and z 40. Anything
        // else, such as the empty default, leads to a random spot. The height is fixed either way.
        _spawnPos = CommonUtil.GetDataString(Originpos, "").Split('_') is [var left, var right]
            && float.TryParse(left, out var x) && float.TryParse(right, out var z)
            ? new(x, 2.15f, z)
            : new(RandomStream.Looks.Range(-8f, 8), 2.15f, RandomStream.Looks.Range(30f, 45));
        return CreateMenuCharacter(model, _spawnPos, Quaternion.Identity);
    }

    public static MenuCharacter? CreateMenuCharacter(SceneObject model, Vector3 position, Quaternion rotation) =>
        SetPrefabToMenuCharacter(model.Clone(position, rotation));

    /// <summary>Logs an error and returns null when the model is not a character.</summary>
    public static MenuCharacter? SetPrefabToMenuCharacter(SceneObject model)
    {
        if (!model.Get<Character>())
        {
            Log.Error("no character ui show in this gameobject,are you try to set a monster to ui show,or you forget add uishow to this hero", model);
            return null;
        }
        var made = model.Add<MenuCharacter>();
        var control = made.characterControl;
        control.Active = control.agent.Active = true;
        control.agent.Radius = 0;
        var animator = made.characterState.animator;
        animator.GameTime = false;
        animator.Advance(0);
        model.Tag = LayerManager.ins.playerTag;
        LayerManager.SetLayerRecursion(model, LayerManager.ins.player);
        return made;
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, UpdateShowName, EventEnum.Player_ChangeName, EventEnum.Guild_OnInitInfo);

    protected override void OnStarted()
    {
        // Without the manager or its prefab there is no tag, and _nameText stays null, which
        // UpdateShowName allows for.
        SceneObject? tag = GameObjectManager.Ins ? GameObjectManager.Ins.hud_name_prefab : null;
        if (!_playerHud && tag)
        {
            var head = characterSkill.mountPointsDic[MountPointType.Head];
            // This raises the mount point itself, so whatever else is placed by it moves up too.
            head.Position += new Vector3(0, .4f);
            _playerHud = HUDText.Spawn(tag, head, Client.Me.GetHeadName(), UIData.ComGreen);
            if (_playerHud)
                _nameText = _playerHud.GetBelow<Text>(hidden: true);
        }
        (characterControl.agent.StoppingDistance, characterControl.agent.Speed) = (.1f, 7);
    }

    /// <summary>
    /// The hero's own data is ignored in favour of a fixed speed.
    /// </summary>
    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity) => characterControl.originMoveSpeed = 20;

    public void UpdateShowName(EventEnum eventType, object[] args)
    {
        if (_nameText)
            _nameText.Value = Client.Me.GetHeadName();
    }

    protected override void OnDisabled()
    {
        var at = transform.Position;
        // Must keep the x_z form that CreateMenuCharacter splits. The height is left out because
        // the reader supplies its own.
        CommonUtil.SetDataString(Originpos, $"{at.X}_{at.Z}");
    }

    protected override void OnDestroyed()
    {
        // The tag is spawned through HUDText and not as part of the model, so it is removed
        // explicitly.
        if (_playerHud)
            _playerHud.Destroy();
    }
}
