namespace GameUI;

/// <summary>Whose skill a <see cref="SkillButton"/> casts: a hero's, or that of the artifact which all heroes share.</summary>
public enum SkillType { Normal, Artifact }
