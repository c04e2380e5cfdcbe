namespace Game;

/// <summary>Physical and magic armour are one attribute, so this acts like its base.</summary>
public class SkillBuffMagicArmor : SkillBuffPhysicsArmor;
