/*
 * Names three kinds of money tree log: sum, free and paid.
 */
namespace GameClient;

public enum MoneyTreeLogType { Sum, Free, Pay }
