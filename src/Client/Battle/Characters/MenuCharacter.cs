/*
 * Makes the menu's figure a CharacterCom, so that it can be passed wherever that component is
 * taken. The one value held here is the constant name originPos.
 */
namespace Game;

/// <summary>The player's figure that walks in a menu's scene.</summary>
public class MenuCharacter : CharacterCom
{
    public const string Originpos = "originPos";

    public static MenuCharacter? CreateMenuCharacter(SceneObject model) => throw new NotImplementedException();
    public static MenuCharacter? CreateMenuCharacter(SceneObject model, Vector3 position, Quaternion rotation) => throw new NotImplementedException();
    public static MenuCharacter? SetPrefabToMenuCharacter(SceneObject model) => throw new NotImplementedException();
    public void UpdateShowName(EventEnum eventType, object[] args) => throw new NotImplementedException();
}
