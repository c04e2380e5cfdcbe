using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Analyzers;

/// <summary>
/// The rules of a fight tell its picture what happens, and never ask it anything, so that a fight goes the same however it is seen. This analyzer reports rules that
/// do, also through others, and whoever else writes what only one class may write. <c>PictureOfFights.txt</c> says what belongs to the rules and to the picture, who writes what, and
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

    static readonly DiagnosticDescriptor asksForOthers = new(
        "GAME6", "Rule that asks the picture through somebody else",
        "Rules of a fight ask '{0}', which asks their picture for '{1}'; tell the picture what happens instead",
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true, customTags: WellKnownDiagnosticTags.CompilationEnd);

    static readonly DiagnosticDescriptor uneven = new(
        "GAME7", "Rule that goes with the picture",
        "'{0}' is a rule of a fight and goes on with each frame; give it [EvenSteps], or a place among what is only seen",
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor writes = new(
        "GAME4", "Second writer",
        "'{0}' writes '{1}', which only {2} may",
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor unneeded = new(
        "GAME5", "Exception that is no longer needed",
        "'{0}' asks the picture for nothing any more; take it out of " + Settings,
        "Design", DiagnosticSeverity.Error, isEnabledByDefault: true, customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(asks, asksForOthers, uneven, writes, unneeded);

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

            // Who is asked, by a rule (null) or by another member, and who of the others asks the picture. Only in the end it is known who answers a rule.
            var questions = new ConcurrentBag<(ISymbol? By, ISymbol To)>();
            var helpers = new ConcurrentBag<(ISymbol Member, INamedTypeSymbol Type, Location At, string Seen)>();

            start.RegisterOperationAction(found =>
            {
                var (member, on, isWritten) = found.Operation switch
                {
                    IInvocationOperation call => ((ISymbol)call.TargetMethod, call.Instance, call.TargetMethod.ReturnsVoid || call.Parent is IExpressionStatementOperation),
                    IMemberReferenceOperation value => (value.Member, value.Instance, IsWritten(value)),
                    _ => default,
                };
                if (member?.ContainingType is not { } owner || Exceptions.Outer(found.ContainingSymbol) is not { ContainingNamespace.Name: "Game" } by)
                    return;
                var (isOwn, at) = (SymbolEqualityComparer.Default.Equals(by, Exceptions.Outer(owner)), found.Operation.Syntax);
                if (isWritten)
                {
                    var name = IsPlaceOfCamera(on) ? "Camera.Place" : $"{(on?.Type ?? owner).Name}.{member.Name}";
                    if (!isOwn && writers.TryGetValue(name, out var only) && !only.Contains(by.Name))
                        found.ReportDiagnostic(Diagnostic.Create(writes, at.GetLocation(), by.Name, name, string.Join(", ", only)));
                    return;
                }
                if (member is IFieldSymbol { IsConst: true } || LiesIn(by, picture))
                    return;
                var (isRule, inside) = (LiesIn(by, rules), Declared(found.ContainingSymbol));
                if (isOwn || (Seen(owner, member) ?? Seen(on?.Type, member)) is not { } seen)
                    questions.Add((isRule ? null : inside, Declared(member)));
                else if (!isRule)
                    helpers.Add((inside, by, at.GetLocation(), seen));
                else if (!exceptions.Allow(by))
                    found.ReportDiagnostic(Diagnostic.Create(asks, at.GetLocation(), by.Name, seen));
            }, OperationKind.Invocation, OperationKind.PropertyReference, OperationKind.FieldReference);

            start.RegisterSymbolAction(found =>
            {
                var type = (INamedTypeSymbol)found.Symbol;
                if (type.ContainingNamespace.Name == "Game" && LiesIn(type, rules) && !LiesIn(type, picture) && GoesWithFrames(type) && !exceptions.Allow(type))
                    found.ReportDiagnostic(Diagnostic.Create(uneven, type.Locations[0], type.Name));
            }, SymbolKind.NamedType);

            start.RegisterCompilationEndAction(end =>
            {
                var asked = new HashSet<ISymbol>(SymbolEqualityComparer.Default);
                while (questions.Count(question => (question.By is null || asked.Contains(question.By)) && asked.Add(question.To)) > 0) { }
                foreach (var (member, type, at, seen) in helpers)
                    if (asked.Contains(member) && !exceptions.Allow(type))
                        end.ReportDiagnostic(Diagnostic.Create(asksForOthers, at, type.Name, seen));
                exceptions.ReportUnneeded(end, unneeded);
            });

            // A camera also has the members of all components.
            string? Seen(ITypeSymbol? type, ISymbol member) => type is INamedTypeSymbol owner && $"{owner.Name}.{member.Name}" is var name
                && (picture.Contains(name) || picture.Contains(owner.Name) || LiesIn(owner, picture)) ? name : null;
        });
    }

    /// <summary>Whether it is a component that acts in each frame, and doesn't say that it needs or doesn't need even steps.</summary>
    static bool GoesWithFrames(INamedTypeSymbol type)
    {
        if (!type.GetMembers().Any(member => member.Name is "OnFrame" or "OnLateFrame"))
            return false;
        INamedTypeSymbol? kind = type;
        while (kind is { Name: not "Component" } && !kind.GetAttributes().Any(mark => mark.AttributeClass?.Name == "EvenStepsAttribute"))
            kind = kind.BaseType;
        return kind is { Name: "Component" };
    }

    /// <summary>The property of an accessor, and the definition of what has type arguments.</summary>
    static ISymbol Declared(ISymbol member) => ((member as IMethodSymbol)?.AssociatedSymbol ?? member).OriginalDefinition;

    /// <summary>Where a camera stands is written to its place, also if that has got a name before.</summary>
    static bool IsPlaceOfCamera(IOperation? on)
    {
        if (on is ILocalReferenceOperation { Local.DeclaringSyntaxReferences: { Length: 1 } declared } && declared[0].GetSyntax() is VariableDeclaratorSyntax { Initializer.Value: var value })
            on = on.SemanticModel!.GetOperation(value);
        return on is IPropertyReferenceOperation { Property.Name: "Place", Instance.Type.Name: "Camera" };
    }

    static bool IsWritten(IMemberReferenceOperation value) =>
        value.Parent is IAssignmentOperation assignment && assignment.Target == value
        || value.Parent is ITupleOperation { Parent: IDeconstructionAssignmentOperation swap } tuple && swap.Target == tuple;

    /// <summary>Whether a type is declared in a file whose path below <c>src/Client</c> begins in one of these ways.</summary>
    static bool LiesIn(INamedTypeSymbol type, IEnumerable<string> beginnings) => type.DeclaringSyntaxReferences.Any(declared =>
        declared.SyntaxTree.FilePath.Replace('\\', '/') is var path && beginnings.Any(beginning => path.Contains($"/{beginning}")));
}
