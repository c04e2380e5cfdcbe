namespace Game;

/// <summary>Sides of a fight as a set of four bits: the player's heroes are <see cref="Union_2"/>, their enemies <see cref="Union_4"/>.</summary>
[Flags]
public enum CharacterUnion
{
    Union_0, Union_1, Union_2, Union_3, Union_4, Union_5, Union_6, Union_7,
    Union_8, Union_9, Union_10, Union_11, Union_12, Union_13, Union_14, Union_15,
}
