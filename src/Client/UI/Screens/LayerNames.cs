/*
 * Names layers 5 and 13 once, before the first scene loads.
 */
namespace GameUI;

static class LayerNames
{
    [BeforeFirstScene]
    static void Define()
    {
        Layers.Define(5, "UI");
        Layers.Define(13, "13_MenuBGScene");
    }
}
