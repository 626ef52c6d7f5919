using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Rules;

/// <summary>A routine that is called like an ordinary method does nothing: its steps run only when it is started.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DroppedRoutine : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "PEAKS002",
        "A routine that never runs",
        "This does nothing: write StartRoutine({0}), or \"yield return {0}\" within another routine",
        "Routines",
        DiagnosticSeverity.Error,
        true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(Look, OperationKind.ExpressionStatement);
    }

    private static void Look(OperationAnalysisContext context)
    {
        var dropped = ((IExpressionStatementOperation)context.Operation).Operation;
        if (
            dropped is not IAssignmentOperation
            // Taken out of a list, it may have run.
            && dropped is not IInvocationOperation { TargetMethod.OriginalDefinition.ReturnType: ITypeParameterSymbol }
            && dropped.Type is { Name: "IEnumerator", ContainingNamespace.Name: "Collections" }
        )
            context.ReportDiagnostic(Diagnostic.Create(Rule, dropped.Syntax.GetLocation(), dropped.Syntax));
    }
}
