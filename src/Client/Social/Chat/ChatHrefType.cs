/*
 * Numbers the attachment kinds; links are sent with these numbers, so reordering breaks reading
 * them.
 */
namespace GameClient;

public enum ChatHrefType
{
    None = -1,
    EquipInfo,
    Emoji,
    HeroInfo,
    Trumpet,
}
