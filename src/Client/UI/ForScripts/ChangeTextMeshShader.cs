using System.Collections;

namespace GameUI;

/// <summary>Gives a text in the world another shader, once the text is there.</summary>
public class ChangeTextMeshShader : Component
{
    public Shader customTextShader;

    protected override void OnStarted() => StartRoutine(Change());

    IEnumerator Change()
    {
        yield return Wait.Seconds(1);
        var text = Object.Get<WorldText>()!;
        var (material, texture) = (text.Material, text.Material.MainTexture);
        (material.Shader, material.MainTexture) = (customTextShader, texture);
        material.Set("_Color", text.Color);
    }
}
