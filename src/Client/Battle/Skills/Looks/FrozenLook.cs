namespace Game;

/// <summary>Covers the fighter on whom its effect stands with clear ice, weapons and all. Only while one watches him alone he has his own colours.</summary>
public class FrozenLook : Component
{
    /// <summary>Thick enough to tell him from the others, and thin enough to tell who he is.</summary>
    const float Thickness = .6f;

    static readonly Shader ice = Shader.Find("Models/Frozen")!;

    readonly List<(Material Material, Shader Usual)> covered = [];

    /// <summary>An effect is switched on before it has its place on the fighter.</summary>
    protected override void OnLateFrame()
    {
        if (Object.GetAbove<CharacterCom>() is not { characterRenderer: var looks })
            return;
        if (FightShow.instance is { IsAlone: true } show && show.Leads(looks))
            Uncover();
        else if (covered.Count == 0)
            Cover(looks);
    }

    void Cover(CharacterRenderer looks)
    {
        foreach (var look in (ReadOnlySpan<Material[]>)[looks._normalMat, looks._hurtMat, looks._weaponMaterials, looks._viceWeaponMaterials])
            foreach (var material in look)
            {
                covered.Add((material, material.Shader));
                material.Shader = ice;
                material.Set("_FreezePower", Thickness);
            }
    }

    protected override void OnDisabled() => Uncover();

    void Uncover()
    {
        foreach (var (material, usual) in covered)
            material.Shader = usual;
        covered.Clear();
    }
}
