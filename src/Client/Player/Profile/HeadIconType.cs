/*
 * Decides whether PlayerHeadIconInfo checks hero ownership or its base rule.
 */
namespace GameClient;

public enum HeadIconType { HeroIcon, ItemIcon }
