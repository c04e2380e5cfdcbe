using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.IO;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// Models and fights tell what happened by events, and screens listen. This analyzer reports models that name a screen. Those that
/// already did so when the rule came stand in <c>ModelsThatNameScreens.txt</c>; a line there that is no longer needed is an error too,
/// so the list can only become shorter.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ScreenlessModelAnalyzer : DiagnosticAnalyzer
{
    const string Exceptions = "ModelsThatNameScreens.txt", Screens = "GameUI";
    static readonly HashSet<string> models = new() { "GameClient", "Game" };

    static readonly DiagnosticDescriptor names = new(
        "GAME1", "Model that names a screen",
        "'{0}' is a model and names the screen '{1}'; send an event that the screen listens to",
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor unneeded = new(
        "GAME2", "Exception that is no longer needed",
        "'{0}' names no screen any more; take it out of " + Exceptions,
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true, customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(names, unneeded);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            var list = start.Options.AdditionalFiles.FirstOrDefault(file => Path.GetFileName(file.Path) == Exceptions);
            var screens = start.Compilation.GlobalNamespace.GetNamespaceMembers().FirstOrDefault(space => space.Name == Screens);
            if (list is null || screens is null)
                return;

            var allowed = new HashSet<string>(list.GetText(start.CancellationToken)!.Lines.Select(line => line.ToString().Trim())
                .Where(line => line.Length > 0 && line[0] != '#'));
            // Looking up a symbol is dear, so only names that some screen has are looked up.
            var screenNames = new HashSet<string>(screens.GetTypeMembers().Select(type => type.Name));
            var needed = new ConcurrentDictionary<string, bool>();

            start.RegisterSyntaxNodeAction(node =>
            {
                var name = (SimpleNameSyntax)node.Node;
                if (!screenNames.Contains(name.Identifier.ValueText) ||
                    node.ContainingSymbol is not { } at || !models.Contains(at.ContainingNamespace?.ToDisplayString() ?? "") ||
                    node.SemanticModel.GetSymbolInfo(name, node.CancellationToken).Symbol is not INamedTypeSymbol type ||
                    !SymbolEqualityComparer.Default.Equals(type.ContainingNamespace, screens))
                    return;

                var model = at as INamedTypeSymbol ?? at.ContainingType;
                while (model?.ContainingType is { } outer)
                    model = outer;
                if (model is null)
                    return;
                if (allowed.Contains(model.Name))
                    needed[model.Name] = true;
                else
                    node.ReportDiagnostic(Diagnostic.Create(names, name.GetLocation(), model.Name, type.Name));
            }, SyntaxKind.IdentifierName, SyntaxKind.GenericName);

            start.RegisterCompilationEndAction(end =>
            {
                foreach (var model in allowed.Where(model => !needed.ContainsKey(model)))
                    end.ReportDiagnostic(Diagnostic.Create(unneeded, Location.None, model));
            });
        });
    }
}
