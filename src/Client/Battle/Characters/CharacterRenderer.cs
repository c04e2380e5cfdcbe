namespace Game;

/// <summary>How a fighter looks: the materials of body and weapons, and how the body moves when it is hurt.</summary>
public class CharacterRenderer : CharacterCom
{
    /// <summary>The grade whose textures the model wears.</summary>
    public int TextureIndex;
    public float ShakeFactor = 1;

    /// <summary>Carries the body; others scale and push it.</summary>
    public Place? BodyScale;
    public Curve HurtAnimCurve = new();
    public float HurtAnimTime = .1f;

    /// <summary>Where <see cref="BodyScale"/> rests.</summary>
    public Vector3 OriginBodyPos { get; private set; }

    /// <summary>Some skills hide these when their user dies.</summary>
    public Renderer[] ShouldHideOnDeath = [];
    public Place[] Weapons = [];
    public SceneObject[] WeaponParties = [];
    public Renderer? WeaponRenderer, ViceWeaponRenderer, MainRenderer;
    public List<GradeTexture> characGradeTexture = [], weaponGradeTexture = [];

    /// <summary>The normal and the special look.</summary>
    public Material[] _weaponMaterials = [], _viceWeaponMaterials = [];

    /// <summary>A material for each slot of <see cref="MainRenderer"/>.</summary>
    public Material[] _normalMat = [], _playerMat = [], _selectedMat = [], _hurtMat = [], _goldMat = [];
    public readonly List<Material[]> _skins = [];

    public bool ShowWeaponPartical { set => throw new NotImplementedException(); }

    public void SetNormalWeapon() => throw new NotImplementedException();
    public void SetSpecialWeapon() => throw new NotImplementedException();
    public void SetSpecialWeapon(Material material) => throw new NotImplementedException();
    public void SetNormalViceWeapon() => throw new NotImplementedException();
    public void SetSpecialViceWeapon() => throw new NotImplementedException();
    public void SetSpecialViceWeapon(Material material) => throw new NotImplementedException();
    public void SetNormalBody() => throw new NotImplementedException();
    public void SetSpecialBody(Material material) => throw new NotImplementedException();
    public void SetSpecialWeaponWithTimeLimit(float time, Material material) => throw new NotImplementedException();
    public void SetSpecialWeaponWithTimeLimit(float time) => throw new NotImplementedException();
    public void SetSpecialViceWeaponWithTimeLimit(float time, Material material) => throw new NotImplementedException();
    public void SetSpecialViceWeaponWithTimeLimit(float time) => throw new NotImplementedException();
    public void SetSpecialBodyWithTimeLimit(float time, Material material) => throw new NotImplementedException();
    public void InitTexture() => throw new NotImplementedException();
    public void Select(bool selected) => throw new NotImplementedException();
    public void SetAsPlayer() { }
    public void SetAsNormal(int index) { }
    public void SetAsNext() => throw new NotImplementedException();
    public void SetAsBlink() => throw new NotImplementedException();
    public void SetAsGold() => throw new NotImplementedException();
    public void HurtBlink(float damage, CharacterCom murderer, bool critical, Dictionary<string, object>? args) { }
    public void Enable() { }
}
