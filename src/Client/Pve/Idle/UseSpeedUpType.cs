/*
 * Selects whose daily uses and which tip UseSpeedUpDialog shows.
 */
namespace GameUI;

public enum UseSpeedUpType { Campaign, Trials }
