using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Rules;

/// <summary>Looks at every operation of some kinds. A breach ends the build.</summary>
public abstract class Rule(DiagnosticDescriptor rule, params OperationKind[] kinds) : DiagnosticAnalyzer
{
    public sealed override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    public sealed override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(Look, kinds);
    }

    /// <summary>The name of what breaks the rule, and where it stands; null for what does not.</summary>
    protected abstract (object Name, SyntaxNode Place)? Breach(OperationAnalysisContext context);

    private void Look(OperationAnalysisContext context)
    {
        if (Breach(context) is var (name, place))
            context.ReportDiagnostic(Diagnostic.Create(rule, place.GetLocation(), name));
    }
}
