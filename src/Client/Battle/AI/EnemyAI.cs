/*
 * Runs the base strategy unchanged under a type of its own.
 */
namespace Game;

public class EnemyAI(CharacterAI ai) : AIBase(ai);
