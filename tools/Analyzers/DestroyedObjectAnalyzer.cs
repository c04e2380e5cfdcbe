/*
 * Reports null tests of the language on expressions whose type is an engine object. For each
 * compilation that knows Engine.EngineObject, Check is registered for the syntax that can hold
 * such a test. It reduces a node to the tested part, a sign for the message and a place, then asks
 * NeverGivesDestroyed for the exemption and IsA for the type. Nothing is kept between nodes, so
 * they can be checked concurrently.
 */
using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// A destroyed object tests as null with <c>==</c> and <c>if (x)</c>, but not with the language's own null tests. This analyzer
/// reports those tests as errors on engine objects, except on what members marked <c>NeverDestroyed</c> give.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedObjectAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor rule = new(
        "ENGINE1", "Test for null that misses destroyed objects",
        "'{0}' takes a destroyed {1} for a living one; write 'if (x)', 'x ? … : …' or 'x == null'",
        "Correctness", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(rule);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            // Looked up once per compilation, because symbols are compared with those of the same
            // compilation. Where the type is unknown, nothing is registered.
            if (start.Compilation.GetTypeByMetadataName("Engine.EngineObject") is { } engineObject)
                start.RegisterSyntaxNodeAction(node => Check(node, engineObject),
                    SyntaxKind.ConditionalAccessExpression, SyntaxKind.CoalesceExpression, SyntaxKind.CoalesceAssignmentExpression,
                    SyntaxKind.ConstantPattern, SyntaxKind.RecursivePattern);
        });
    }

    /// <summary>
    /// For "x?.Name" this tests x with the sign "?.", and for "x is not null" the pattern null with
    /// "is not null". A constant other than null, or a pattern that names a type, as in "x is Hero
    /// { }", falls through to the last case and is ignored.
    /// </summary>
    static void Check(SyntaxNodeAnalysisContext context, INamedTypeSymbol engineObject)
    {
        // The type of a pattern is that of the value it tests.
        (SyntaxNode? Tested, string Sign, SyntaxToken At) test = context.Node switch
        {
            ConditionalAccessExpressionSyntax access => (access.Expression, "?.", access.OperatorToken),
            BinaryExpressionSyntax coalesce => (coalesce.Left, "??", coalesce.OperatorToken),
            AssignmentExpressionSyntax assignment => (assignment.Left, "??=", assignment.OperatorToken),
            ConstantPatternSyntax constant when constant.Expression.IsKind(SyntaxKind.NullLiteralExpression) =>
                (constant, constant.Parent.IsKind(SyntaxKind.NotPattern) ? "is not null" : "is null", constant.GetFirstToken()),
            RecursivePatternSyntax { Type: null } pattern => (pattern, "is { }", pattern.GetFirstToken()),
            _ => (null, "", default),
        };
        if (test.Tested is not null && !NeverGivesDestroyed(test.Tested, context) && context.SemanticModel.GetTypeInfo(test.Tested, context.CancellationToken).Type is { } type && IsA(type, engineObject))
            context.ReportDiagnostic(Diagnostic.Create(rule, test.At.GetLocation(), test.Sign, type.Name));
    }

    static bool NeverGivesDestroyed(SyntaxNode tested, SyntaxNodeAnalysisContext context)
    {
        // A pattern has no symbol that could carry the mark, so the value left of "is" is looked
        // up instead. From the null in "x is not null" the way goes over "not" to the whole test,
        // and from there to x.
        if (tested is PatternSyntax)
        {
            var test = tested.Parent is UnaryPatternSyntax not ? not.Parent : tested.Parent;
            // Within a switch, a property pattern or an "and", the value isn't found this way. No
            // exemption holds there, and the type alone decides.
            if (test is not IsPatternExpressionSyntax { Expression: var value })
                return false;
            tested = value;
        }
        // The mark stands on the declaration, so for a member with type arguments its definition
        // is asked.
        return context.SemanticModel.GetSymbolInfo(tested, context.CancellationToken).Symbol is { } member
            && member.OriginalDefinition.GetAttributes().Any(mark => mark.AttributeClass?.Name == "NeverDestroyedAttribute");
    }

    static bool IsA(ITypeSymbol type, INamedTypeSymbol wanted)
    {
        // A type parameter has no base type to climb, so its constraints are asked, also through
        // other parameters: with "T : U" and "U : EngineObject", T counts. Without a constraint it
        // doesn't.
        if (type is ITypeParameterSymbol parameter)
            return parameter.ConstraintTypes.Any(constraint => IsA(constraint, wanted));
        // Begins with the type itself, so EngineObject counts too. An interface has no base type
        // and therefore doesn't match.
        for (var t = type; t is not null; t = t.BaseType)
        {
            if (SymbolEqualityComparer.Default.Equals(t, wanted))
                return true;
        }
        return false;
    }
}
