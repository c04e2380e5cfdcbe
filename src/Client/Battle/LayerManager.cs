using System.Numerics;

namespace Game;

/// <summary>The layers, as masks, and the tags of a fight's scene.</summary>
public class LayerManager : Component
{
    /// <summary>The scene's instance, or one with the default values.</summary>
    public static LayerManager ins { get; private set; } = new();

    public int UI = 1 << 5;
    public int uiHero = 1 << 8, player = 1 << 9, enemy = 1 << 10, skill = 1 << 11, dead = 1 << 12;

    /// <summary>The layer of the volumes that the player taps to choose an enemy.</summary>
    public int enemySelect = 1 << 14;

    /// <summary>The layers of the tappable ground and of the walkable area.</summary>
    public int t4m = 1 << 15, walkable = 1 << 16;
    public int wall = 1 << 17, door = 1 << 18, throughWall = 1 << 19, landLine = 1 << 20;
    public int highLight = 1 << 21, menuItem = 1 << 22, mainMenuCanBeSelected = 1 << 23;

    /// <summary>The layer of those who have no part in the great skill that has the stage.</summary>
    public int bystander = 1 << 24;

    public string playerTag = "player", enemyTag = "enemy", wallTag = "wall", t4mTag = "t4m", walkableTag = "walkable", deadTag = "dead";
    public string skillCancelTag = "Skill_Cancel", heroGroupTag = "heroGroup", DestructibleThing = "destructibleThing";

    [BeforeFirstScene]
    internal static void Define()
    {
        ReadOnlySpan<string> names =
        [
            "uiHero", "player", "enemy", "skill", "dead", "", "enemySelect", "t4m", "walkable",
            "wall", "door", "throughWall", "landLine", "highLight", "menuItem", "mainMenuCanBeSelected", "bystander",
        ];
        for (var i = 0; i < names.Length; i++)
            if (names[i] != "")
                Layers.Define(8 + i, names[i]);

        // Fighters collide with skills and field objects, but not with each other. The dead and selection volumes collide with nothing.
        int player = Layers.Number("player"), enemy = Layers.Number("enemy");
        Physics.SetContacts(player, player, false);
        Physics.SetContacts(player, enemy, false);
        Physics.SetContacts(enemy, enemy, false);
        for (var other = 0; other < 32; other++)
        {
            Physics.SetContacts(Layers.Number("dead"), other, false);
            Physics.SetContacts(Layers.Number("enemySelect"), other, false);
        }
    }

    public static int CharacterLayer => ins.player | ins.enemy;

    protected override void OnCreated() => ins = this;

    /// <summary>The number of the highest layer in a mask.</summary>
    public static int GetLayerIndex(int layer) => BitOperations.Log2((uint)layer);

    /// <param name="layer">A layer mask, not a layer number.</param>
    public static void SetLayer(SceneObject o, int layer) => o.Layer = GetLayerIndex(layer);

    /// <summary>Sets the layer of the object and of all its descendants.</summary>
    /// <param name="layer">A layer mask, not a layer number.</param>
    public static void SetLayerRecursion(SceneObject o, int layer) => o.SetLayerBelow(GetLayerIndex(layer));
}
