namespace Sdk.Network;

/// <summary>A friend with her portrait, or with a silhouette when she has chosen none.</summary>
public sealed record FacebookFriendInfoModel(
    string Id,
    string Name,
    string AvatarUrl,
    int AvatarHeight,
    int AvatarWidth,
    bool Is_sihouette
);

// A list of friends as the service writes it.
internal sealed record FacebookRawDataModel(List<FacebookFriendModel?>? Data);

internal sealed record FacebookFriendModel(string? Id, string? Name, FacebookDataModel? Picture);

internal sealed record FacebookDataModel(FacebookFriendImageModel? Data);

internal sealed record FacebookFriendImageModel(int Height, int Width, bool Is_sihouette, string? Url);
