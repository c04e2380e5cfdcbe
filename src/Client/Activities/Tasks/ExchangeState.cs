/*
 * Names the outcomes of GetExchangeState, which ExchangeTaskItem turns into a tip or a question.
 */
namespace GameClient;

public enum ExchangeState { Limited, NoItem, CanExchange }
