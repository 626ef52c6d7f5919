namespace Sdk.Plugins;

/// <summary>A place for adverts, with the least that a thousand views must earn there.</summary>
public sealed record AdPlacement(string m_PlacementId = "", float m_EcpmFloor = 0, AdUnit? m_AdUnit = null);
