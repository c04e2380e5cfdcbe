/*
 * Counts on Office_GetSalary, with Official named as the required function.
 */
namespace GameClient;

public sealed class OfficeGetSalaryChecker() : CountingChecker(EventEnum.Office_GetSalary)
{
    protected override string RequiredFunc => "Official";
}
