namespace Game;

/// <summary>There is one armour against all.</summary>
public class SkillBuffPhysicsDeArmor : SkillBuffMagicDeArmor;
