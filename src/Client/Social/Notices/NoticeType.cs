/*
 * Separates text from picture notices; the numbers are written to the notice cache, so keep their
 * order.
 */
namespace GameClient;

public enum NoticeType
{
    Text,
    Pic,
}
