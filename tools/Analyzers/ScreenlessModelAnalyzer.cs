/*
 * Reports code in the model namespaces that names a type of the screens' namespace, unless its
 * outermost class is on the list of exceptions. At the start of a compilation the list and the
 * names of the screens are gathered; then each simple name in the code is tested against them.
 * Exceptions remembers which entries were used, and the end action reports the rest.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// Models and fights tell what happened by events, and screens listen. This analyzer reports models that name a screen. Those that
/// already did so when the rule came stand in <c>ModelsThatNameScreens.txt</c>.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ScreenlessModelAnalyzer : DiagnosticAnalyzer
{
    const string List = "ModelsThatNameScreens.txt", Screens = "GameUI";
    /// <summary>
    /// Compared with the full name of a namespace, so one nested in these doesn't count.
    /// </summary>
    static readonly HashSet<string> models = new() { "GameClient", "Game" };

    static readonly DiagnosticDescriptor names = new(
        "GAME1", "Model that names a screen",
        "'{0}' is a model and names the screen '{1}'; send an event that the screen listens to",
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true);

    /// <summary>
    /// Reported from the end action, which the tag CompilationEnd declares.
    /// </summary>
    static readonly DiagnosticDescriptor unneeded = new(
        "GAME2", "Exception that is no longer needed",
        "'{0}' names no screen any more; take it out of " + List,
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true, customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(names, unneeded);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            var list = Exceptions.Read(start.Options, List, start.CancellationToken);
            var screens = start.Compilation.GlobalNamespace.GetNamespaceMembers().FirstOrDefault(space => space.Name == Screens);
            // Without the list, or without a namespace of screens, the rule doesn't hold in this
            // compilation.
            if (list is null || screens is null)
                return;

            // Read has trimmed the lines, so an indented "#" also starts a remark. Empty lines
            // must go first, as they have no first character.
            var exceptions = new Exceptions(list.Where(line => line.Length > 0 && line[0] != '#'));
            // Looking up a symbol is dear, so only names that some screen has are looked up.
            var screenNames = new HashSet<string>(screens.GetTypeMembers().Select(type => type.Name));

            start.RegisterSyntaxNodeAction(node =>
            {
                var name = (SimpleNameSyntax)node.Node;
                // The cheap tests come first and the symbol last. It is still needed, since a
                // property or a type from elsewhere can have the same name as a screen.
                if (!screenNames.Contains(name.Identifier.ValueText) ||
                    node.ContainingSymbol is not { } at || !models.Contains(at.ContainingNamespace?.ToDisplayString() ?? "") ||
                    node.SemanticModel.GetSymbolInfo(name, node.CancellationToken).Symbol is not INamedTypeSymbol type ||
                    !SymbolEqualityComparer.Default.Equals(type.ContainingNamespace, screens))
                    return;

                // Allow also marks the entry as needed, so it may be asked only once a screen is
                // really named; asked earlier, it would keep outdated entries alive. A nested
                // class counts as its outermost one.
                if (Exceptions.Outer(at) is { } model && !exceptions.Allow(model))
                    node.ReportDiagnostic(Diagnostic.Create(names, name.GetLocation(), model.Name, type.Name));
            }, SyntaxKind.IdentifierName, SyntaxKind.GenericName);

            // Which entries were of no use is known only when the whole compilation has been seen.
            start.RegisterCompilationEndAction(end => exceptions.ReportUnneeded(end, unneeded));
        });
    }
}
