/*
 * Dresses body, weapon and secondary weapon by handing prepared materials to their renderers. The
 * arrays are filled from outside; OnCreated replaces their entries with copies of this fighter's
 * own, and OnStarted then runs InitTexture, which puts the grade's textures on them. Weapon and
 * special looks go through Wear, which sets one material, while looks for the whole body go
 * through Show, which hands over a whole array. A timed look is put on at once and noted in a list
 * that OnFrame checks through EndPassingLooks, so it ends only while frames run.
 */
namespace Game;

/// <summary>What a fighter and his weapons wear.</summary>
public partial class CharacterRenderer
{
    /// <summary>The grade whose textures the model wears.</summary>
    public int TextureIndex;

    /// <summary>
    /// TextureFor takes the first entry that reaches the wanted grade, so the entries have to stand
    /// in ascending order of grade.
    /// </summary>
    public List<GradeTexture> characGradeTexture = [], weaponGradeTexture = [];

    /// <summary>The normal and the special look.</summary>
    public Material[] _weaponMaterials = [], _viceWeaponMaterials = [];

    /// <summary>A material for each slot of <see cref="MainRenderer"/>.</summary>
    public Material[] _normalMat = [], _playerMat = [], _selectedMat = [], _hurtMat = [], _goldMat = [];
    /// <summary>
    /// SetAsNext looks up the current skin by reference, so the very array in _normalMat has to be
    /// among these, not an equal copy.
    /// </summary>
    public readonly List<Material[]> _skins = [];

    /// <summary>The special looks with a time limit, and when each ends.</summary>
    readonly List<(double Until, LookPart Part)> passing = [];

    /// <summary>The body's last material from a skill.</summary>
    Material[] special = [];

    enum LookPart { Weapon, ViceWeapon, Body }

    public override void OnApplyHeroInfo(HeroInfo heroInfo, bool applyIntensity)
    {
        // InitTexture alone applies the grade, so a change after it has run shows only when it is
        // called again.
        base.OnApplyHeroInfo(heroInfo, applyIntensity);
        TextureIndex = heroInfo.Data.Data.InitRank;
    }

    void EndPassingLooks()
    {
        for (var i = 0; i < passing.Count; i++)
            if (Time.Now >= passing[i].Until)
            {
                SetNormal(passing[i].Part);
                // Removing an entry moves the next one into its place, so the index steps back. If
                // entries 0 and 1 both end now, i goes from 0 to -1 and the loop looks at 0 again.
                passing.RemoveAt(i--);
            }
    }

    public void SetNormalWeapon() => Wear(WeaponRenderer, _weaponMaterials, 0);
    public void SetSpecialWeapon() => Wear(WeaponRenderer, _weaponMaterials, 1);
    public void SetSpecialWeapon(Material material) => Wear(WeaponRenderer, material);
    public void SetNormalViceWeapon() => Wear(ViceWeaponRenderer, _viceWeaponMaterials, 0);
    public void SetSpecialViceWeapon() => Wear(ViceWeaponRenderer, _viceWeaponMaterials, 1);
    public void SetSpecialViceWeapon(Material material) => Wear(ViceWeaponRenderer, material);
    public void SetNormalBody() => Wear(MainRenderer, _normalMat, 0);

    /// <summary>The line of his side stays round him.</summary>
    public void SetSpecialBody(Material material)
    {
        // Works on a copy, so that the line drawn below doesn't change the skill's own material.
        // It is kept in a field because PaintLine and Fade go through that array too, and so later
        // changes of line or transparency reach this look.
        special = [new(material)];
        if (_normalMat.Length > 0)
        {
            special[0].Set("_Side", _normalMat[0].GetColor("_Side"));
            special[0].Set("_SideWidth", _normalMat[0].GetFloat("_SideWidth"));
        }
        Wear(MainRenderer, special[0]);
    }

    static void Wear(Renderer? part, Material[] looks, int index)
    {
        // A part without a material at this index keeps what it wears: with a single weapon
        // material, asking for the special look changes nothing.
        if (index < looks.Length)
            Wear(part, looks[index]);
    }

    static void Wear(Renderer? part, Material material)
    {
        if (part)
            part.Material = material;
    }

    void SetNormal(LookPart part)
    {
        if (part == LookPart.Weapon)
            SetNormalWeapon();
        else if (part == LookPart.ViceWeapon)
            SetNormalViceWeapon();
        else
            SetNormalBody();
    }

    /// <summary>If several timed looks overlap, the first to end restores the normal look.</summary>
    public void SetSpecialWeaponWithTimeLimit(float time, Material material)
    {
        SetSpecialWeapon(material);
        passing.Add((Time.Now + time, LookPart.Weapon));
    }

    /// <inheritdoc cref="SetSpecialWeaponWithTimeLimit(float, Material)"/>
    public void SetSpecialWeaponWithTimeLimit(float time)
    {
        SetSpecialWeapon();
        passing.Add((Time.Now + time, LookPart.Weapon));
    }

    /// <inheritdoc cref="SetSpecialWeaponWithTimeLimit(float, Material)"/>
    public void SetSpecialViceWeaponWithTimeLimit(float time, Material material)
    {
        SetSpecialViceWeapon(material);
        passing.Add((Time.Now + time, LookPart.ViceWeapon));
    }

    /// <inheritdoc cref="SetSpecialWeaponWithTimeLimit(float, Material)"/>
    public void SetSpecialViceWeaponWithTimeLimit(float time)
    {
        SetSpecialViceWeapon();
        passing.Add((Time.Now + time, LookPart.ViceWeapon));
    }

    /// <inheritdoc cref="SetSpecialWeaponWithTimeLimit(float, Material)"/>
    public void SetSpecialBodyWithTimeLimit(float time, Material material)
    {
        SetSpecialBody(material);
        passing.Add((Time.Now + time, LookPart.Body));
    }

    /// <summary>Dresses body and weapon for the grade in <see cref="TextureIndex"/>.</summary>
    public void InitTexture()
    {
        if (TextureFor(characGradeTexture) is var body && body)
            foreach (var look in (ReadOnlySpan<Material[]>)[_normalMat, _playerMat, _hurtMat, _goldMat, _selectedMat])
                foreach (var material in look)
                    material.MainTexture = body;
        // These entries are replaced by new copies instead of being changed in place, so the
        // renderer would still wear the old material without the call of SetNormalWeapon below.
        if (TextureFor(weaponGradeTexture) is var weapon && weapon)
            for (var i = 0; i < _weaponMaterials.Length; i++)
                _weaponMaterials[i] = new(_weaponMaterials[i]) { MainTexture = weapon };
        SetNormalBody();
        SetNormalWeapon();
    }

    /// <summary>Returns null when the model has only one look.</summary>
    Texture? TextureFor(List<GradeTexture> grades)
    {
        // With grades 1, 3 and 5, a TextureIndex of 2 gives the texture of grade 3. A TextureIndex
        // of 6 finds none, and the materials keep the textures they have.
        if (grades.Count >= 2)
            foreach (var grade in grades)
                if (grade.Grade >= TextureIndex)
                    return grade.Texture;
        return null;
    }

    void Show(Material[] look)
    {
        // The array itself is handed over, since EndBlink compares references to learn whether the
        // body still wears _hurtMat. An empty array leaves the look as it is.
        if (MainRenderer && look.Length > 0)
            MainRenderer.SharedMaterials = look;
    }

    public void Select(bool selected) => Show(selected ? _selectedMat : _normalMat);
    public void SetAsPlayer() => Show(_playerMat);
    public void SetAsNormal(int index) => Show(_normalMat);
    public void SetAsGold() => Show(_goldMat);

    /// <summary>Switches to the next skin.</summary>
    public void SetAsNext()
    {
        var now = _skins.IndexOf(_normalMat);
        if (now < 0 || _skins.Count < 2)
            return;
        // Wraps round: from the last of three skins, (2 + 1) % 3 leads back to the first. As the
        // field itself changes, SetNormalBody and Select return to the new skin from then on.
        _normalMat = _skins[(now + 1) % _skins.Count];
        Show(_normalMat);
    }

    public void SetAsBlink()
    {
        if (_hurtMat.Length == 0)
            Log.Error("hurt blink materail is null or length =0", Object);
        Show(_hurtMat);
    }
}
