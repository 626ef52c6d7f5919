namespace Bench;

/// <summary>Measures the home screen while the player does nothing.</summary>
public static class HomeBench
{
    private const double Seconds = 8;

    public static void Run(Visit visit)
    {
        visit.Wait(Seconds);
        Figure.Print("home.cpu", visit.Wait(Seconds), "%");
        Figure.Print("memory", Visit.Memory, "MB");
        visit.Picture("home");
    }
}
