using System;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>
/// The rules of a fight tell its picture what happens, and never ask it anything, so that a fight goes the same however it is seen. This analyzer reports rules that
/// do, and whoever else writes what only one class may write. <c>PictureOfFights.txt</c> says what belongs to the rules and to the picture, who writes what, and
/// which classes may ask all the same; a line there that is no longer needed is an error too.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class BlindRulesAnalyzer : DiagnosticAnalyzer
{
    const string Settings = "PictureOfFights.txt";

    static readonly DiagnosticDescriptor asks = new(
        "GAME3", "Rule that asks the picture",
        "'{0}' is a rule of a fight and asks its picture for '{1}'; tell the picture what happens instead",
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor writes = new(
        "GAME4", "Second writer",
        "'{0}' writes '{1}', which only {2} may",
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor unneeded = new(
        "GAME5", "Exception that is no longer needed",
        "'{0}' asks the picture for nothing any more; take it out of " + Settings,
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true, customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(asks, writes, unneeded);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            if (Exceptions.Read(start.Options, Settings, start.CancellationToken) is not { } settings)
                return;
            var lines = settings.Select(line => line.Split(new[] { ' ', ':' }, StringSplitOptions.RemoveEmptyEntries))
                .Where(words => words.Length > 1).ToLookup(words => words[0], words => words.Skip(1).ToArray());
            var (rules, picture) = (lines["rules"].SelectMany(words => words).ToArray(), new HashSet<string>(lines["picture"].SelectMany(words => words)));
            var writers = lines["written"].ToDictionary(words => words[0], words => words.Skip(1).ToArray());
            var exceptions = new Exceptions(lines["may"].Select(words => words[0]));

            start.RegisterOperationAction(found =>
            {
                var (member, isWritten) = found.Operation switch
                {
                    IInvocationOperation call => ((ISymbol)call.TargetMethod, call.TargetMethod.ReturnsVoid),
                    IMemberReferenceOperation value => (value.Member, IsWritten(value)),
                    _ => default,
                };
                if (member?.ContainingType is not { } owner || Exceptions.Outer(found.ContainingSymbol) is not { ContainingNamespace.Name: "Game" } by
                    || SymbolEqualityComparer.Default.Equals(by, Exceptions.Outer(owner)))
                    return;
                // Where a camera stands is written to its place.
                var name = found.Operation is IPropertyReferenceOperation { Instance: IPropertyReferenceOperation { Property.Name: "Place", Instance.Type.Name: "Camera" } }
                    ? "Camera.Place" : $"{owner.Name}.{member.Name}";
                if (isWritten)
                {
                    if (writers.TryGetValue(name, out var only) && !only.Contains(by.Name))
                        found.ReportDiagnostic(Diagnostic.Create(writes, found.Operation.Syntax.GetLocation(), by.Name, name, string.Join(", ", only)));
                    return;
                }
                if (member is IFieldSymbol { IsConst: true } || !LiesIn(by, rules) || LiesIn(by, picture))
                    return;
                if (!picture.Contains(name) && !picture.Contains(owner.Name) && !LiesIn(owner, picture))
                    return;
                if (!exceptions.Allow(by))
                    found.ReportDiagnostic(Diagnostic.Create(asks, found.Operation.Syntax.GetLocation(), by.Name, name));
            }, OperationKind.Invocation, OperationKind.PropertyReference, OperationKind.FieldReference);

            start.RegisterCompilationEndAction(end => exceptions.ReportUnneeded(end, unneeded));
        });
    }

    static bool IsWritten(IMemberReferenceOperation value) =>
        value.Parent is IAssignmentOperation assignment && assignment.Target == value
        || value.Parent is ITupleOperation { Parent: IDeconstructionAssignmentOperation swap } tuple && swap.Target == tuple;

    /// <summary>Whether a type is declared below one of these folders.</summary>
    static bool LiesIn(INamedTypeSymbol type, IEnumerable<string> folders) => type.DeclaringSyntaxReferences.Any(declared =>
        declared.SyntaxTree.FilePath.Replace('\\', '/') is var path && folders.Any(folder => path.Contains($"/{folder}/")));
}
