/*
 * GMMenu lists an instance but, finding no Window, draws no button.
 */
namespace GameClient;

public sealed class GMCampagin;
