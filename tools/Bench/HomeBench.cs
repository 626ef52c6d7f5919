namespace Bench;

/// <summary>What the home screen costs while the player does nothing.</summary>
public static class HomeBench
{
    public const double Seconds = 8;

    public static void Run(Visit visit)
    {
        visit.Wait(Seconds);
        Figure.Print("home.cpu", visit.Wait(Seconds), "%");
        Figure.Print("memory", Visit.Memory, "MB");
        visit.Picture("home");
    }
}
