namespace Game.Cards.Level;

/// <summary>Where a card rests: place and angle below its parent.</summary>
internal readonly record struct CardPose(Vector2 At, float Angle = 0, float Scale = 1);
