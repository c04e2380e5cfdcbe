/*
 * Chapters are indexed separately within each type; Normal is stored as 0.
 */
namespace GameClient;

public enum CampaignType { Normal }
