using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Rules;

/// <summary>
/// The shelves "Offered" hold what the game itself does not need, so that people who change the game can pass them by. The few
/// files that may still call what lies there are listed in .editorconfig.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class ShelfUse()
    : Rule(
        new(
            "PEAKS001",
            "The game needs what lies on a shelf",
            "{0} lies on a shelf \"Offered\", for what the game itself does not need: move it from there to the code that uses it",
            "Shelves",
            DiagnosticSeverity.Error,
            true
        ),
        OperationKind.Invocation,
        OperationKind.ObjectCreation,
        OperationKind.MethodReference,
        OperationKind.PropertyReference,
        OperationKind.FieldReference,
        OperationKind.EventReference
    )
{
    protected override (object Name, SyntaxNode Place)? Breach(OperationAnalysisContext context)
    {
        ISymbol? used = context.Operation switch
        {
            IInvocationOperation call => call.TargetMethod,
            IObjectCreationOperation creation => creation.Type,
            IMemberReferenceOperation reference => reference.Member,
            _ => null,
        };
        if (used is null || IsOnShelf(context.Operation.Syntax.SyntaxTree))
            return null;
        // Add<T>() and T.Instance need T, whichever class they belong to.
        ISymbol[] needed = [used, .. (used as IMethodSymbol)?.TypeArguments ?? [], .. used.ContainingType?.TypeArguments ?? []];
        // Only an editor knows the files of other projects, and it should say what the build says.
        var own = context.Compilation.Assembly;
        var found = Array.Find(needed, each =>
            SymbolEqualityComparer.Default.Equals(each.ContainingAssembly, own) && IsOnShelf(each)
        );
        return found is null ? null : (found.Name, context.Operation.Syntax);
    }

    private static bool IsOnShelf(ISymbol used)
    {
        var places = used.OriginalDefinition.DeclaringSyntaxReferences;
        return places.Length > 0 && places.All(static place => IsOnShelf(place.SyntaxTree));
    }

    private static bool IsOnShelf(SyntaxTree file) => file.FilePath.Replace('\\', '/').Contains("/Offered/");
}
