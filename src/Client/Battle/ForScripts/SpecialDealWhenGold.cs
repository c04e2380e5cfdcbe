namespace Game;

/// <summary>Turns a model into its golden form, for animation events and scripts.</summary>
public class SpecialDealWhenGold : Component
{
    public SceneObject[] objsHide = [];
    public Renderer[] renderers = [];

    /// <summary>One material for each renderer.</summary>
    public Material[] matRepalce = [];
    public Place[] restTrans = [];

    public void Effect()
    {
        HideObjs();
        ReplaceMaterials();
        ResetTrans();
    }

    public void HideObjs()
    {
        foreach (var hidden in objsHide)
            hidden.Active = false;
    }

    public void ReplaceMaterials()
    {
        for (var i = 0; i < renderers.Length; i++)
            renderers[i].Material = matRepalce[i];
    }

    public void ResetTrans()
    {
        foreach (var place in restTrans)
            place.LocalPosition = Vector3.Zero;
    }
}
