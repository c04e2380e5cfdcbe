namespace Game;

/// <summary>A thing on the field that breaks at the first hit.</summary>
public class DestructibleThing : CharacterCom;
