/*
 * Reports calls to EventDispatcher's AddEventListener from classes that have Component among their
 * bases but not MonoSingletion. Rule passes in the invocations; Breach tests the method called and
 * the class around it, using Is to climb the base types.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Rules;

/// <summary>The event bus lives as long as the game, and would call a window that has closed. A single object lives as long.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LongListener()
    : Rule(
        new(
            "PEAKS003",
            "A listener that outlives its component",
            "This goes on listening when {0} is gone: write AddEvent in a window, else add it to an EventListeners",
            "Events",
            DiagnosticSeverity.Error,
            true
        ),
        OperationKind.Invocation
    )
{
    protected override (object Name, SyntaxNode Place)? Breach(OperationAnalysisContext context)
    {
        var call = (IInvocationOperation)context.Operation;
        // The innermost class counts: a plain class nested in a component is judged by its own
        // bases.
        var owner = context.ContainingSymbol.ContainingType;
        var outlivesIt =
            call.TargetMethod is { Name: "AddEventListener", ContainingType.Name: "EventDispatcher" }
            && Is(owner, "Component")
            && !Is(owner, "MonoSingletion");
        return outlivesIt ? (owner.Name, call.Syntax) : null;
    }

    /// <summary>
    /// Compares simple names, starting with the type itself, and gives false once the bases run
    /// out. A null owner therefore fails the Component test, so owner.Name is read only when there
    /// is one.
    /// </summary>
    private static bool Is(INamedTypeSymbol? type, string name) =>
        type is not null && (type.Name == name || Is(type.BaseType, name));
}
