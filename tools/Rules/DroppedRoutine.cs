using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Rules;

/// <summary>A routine that is called like an ordinary method does nothing: its steps run only when it is started.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DroppedRoutine()
    : Rule(
        new(
            "PEAKS002",
            "A routine that never runs",
            "This does nothing: write StartRoutine({0}), or \"yield return {0}\" within another routine",
            "Routines",
            DiagnosticSeverity.Error,
            true
        ),
        OperationKind.ExpressionStatement
    )
{
    protected override (object Name, SyntaxNode Place)? Breach(OperationAnalysisContext context)
    {
        var dropped = ((IExpressionStatementOperation)context.Operation).Operation;
        var isRoutine =
            dropped is not IAssignmentOperation
            // Taken out of a list, it may have run.
            && dropped is not IInvocationOperation { TargetMethod.OriginalDefinition.ReturnType: ITypeParameterSymbol }
            && dropped.Type is { Name: "IEnumerator", ContainingNamespace.Name: "Collections" };
        return isRoutine ? (dropped.Syntax, dropped.Syntax) : null;
    }
}
