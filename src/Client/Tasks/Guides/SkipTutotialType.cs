namespace GameUI;

/// <summary>What the button of the <see cref="TutorialSkipTip"/> skips.</summary>
public enum SkipTutotialType { TutorialLevel, CG, SkipCameraShow, SkipTurial }
