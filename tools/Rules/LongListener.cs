using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Rules;

/// <summary>The event bus lives as long as the game, and would call a window that has closed. A single object lives as long.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LongListener : DiagnosticAnalyzer
{
    private static readonly DiagnosticDescriptor Rule = new(
        "PEAKS003",
        "A listener that outlives its component",
        "This goes on listening when {0} is gone: write AddEvent in a window, else add it to an EventListeners",
        "Events",
        DiagnosticSeverity.Error,
        true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Rule];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(Look, OperationKind.Invocation);
    }

    private static void Look(OperationAnalysisContext context)
    {
        var call = (IInvocationOperation)context.Operation;
        var owner = context.ContainingSymbol.ContainingType;
        if (
            call.TargetMethod is { Name: "AddEventListener", ContainingType.Name: "EventDispatcher" }
            && Is(owner, "Component")
            && !Is(owner, "MonoSingletion")
        )
            context.ReportDiagnostic(Diagnostic.Create(Rule, call.Syntax.GetLocation(), owner.Name));
    }

    private static bool Is(INamedTypeSymbol? type, string name) =>
        type is not null && (type.Name == name || Is(type.BaseType, name));
}
