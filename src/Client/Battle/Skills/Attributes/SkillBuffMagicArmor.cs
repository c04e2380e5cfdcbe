namespace Game;

/// <summary>Changes armour. Physical and magic armour are one attribute.</summary>
public class SkillBuffMagicArmor : SkillBuffPhysicsArmor;
