namespace Game;

/// <summary>Changes armour penetration. Physical and magic armour are one attribute.</summary>
public class SkillBuffPhysicsDeArmor : SkillBuffMagicDeArmor;
