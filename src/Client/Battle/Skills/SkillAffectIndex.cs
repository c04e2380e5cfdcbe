namespace Game;

/// <summary>Links the components of a skill that choose characters to the components that act on them.</summary>
public enum SkillAffectIndex { AffectIndex_1, AffectIndex_2, AffectIndex_3, AffectIndex_4, AffectIndex_5, AffectIndex_6 }
