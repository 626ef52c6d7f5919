namespace Game.Hotel;

/// <summary>How a computer player plays: the seconds between two taps, roughly, and the share of taps that miss.</summary>
public sealed record BotSkill(float Pause, float Slips)
{
    public static readonly BotSkill Quick = new(0.3f, 0);
    public static readonly BotSkill Plain = new(0.7f, 0);
    public static readonly BotSkill Careful = new(2, 0);
    public static readonly BotSkill Clumsy = new(1.4f, 0.25f);
    public static readonly BotSkill Random = new(0.4f, 1);
    public static readonly BotSkill Asleep = new(float.PositiveInfinity, 0);
}
