namespace GameUI;

/// <summary>One bonus of an official rank.</summary>
public sealed class OfficerDescriptionItem : DescriptionItem;
