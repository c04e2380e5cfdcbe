/*
 * Reduces each question about sides to one bit test, checking the other's union against the masks
 * in c's characterAttack.
 */
namespace Game;

/// <summary>Tests which side a character is on.</summary>
public static class CharacterUtility
{
    public static bool IsAlly(CharacterCom c, CharacterCom other) => IsAlly(c, other.characterState.union);
    public static bool IsAlly(CharacterCom c, CharacterUnion other) => IsInUnion(c.characterAttack.allyUnion, other);
    public static bool IsEnemy(CharacterCom c, CharacterCom other) => IsEnemy(c, other.characterState.union);
    /// <summary>
    /// Only c's mask counts, so swapping the two characters can change the answer.
    /// </summary>
    public static bool IsEnemy(CharacterCom c, CharacterUnion other) => IsInUnion(c.characterAttack.enemyUnion, other);
    public static bool IsInUnion(CharacterCom c, CharacterUnion union) => IsInUnion(c.characterState.union, union);
    /// <summary>
    /// One shared bit is enough: 0b011 and 0b010 match, while 0 matches nothing.
    /// </summary>
    public static bool IsInUnion(CharacterUnion u, CharacterUnion union) => (u & union) != 0;
}
