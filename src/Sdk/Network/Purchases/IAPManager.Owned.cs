using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;
using Protocol;
using Sdk.Core;
using Sdk.Plugins;
using static Protocol.CCheckSubPayments.Types;

namespace Sdk.Network;

// The products that the player owns for good or for a time, according to the store and the server.
public sealed partial class IAPManager
{
    private List<string> checkProductIds = [];

    // Set while a partner has the server asked for all products that it knows. Receipts are not checked meanwhile.
    private bool isCheckRequestLocked;

    /// <summary>Whether the last check has told what is valid; false when the server did not answer.</summary>
    public bool DidCheckSubscribeState { get; private set; }

    private bool MayCheck => !isCheckRequestLocked && DeviceHelper.GetNetworkStatus() != NetworkStatus.NoNetwork;

    /// <summary>The products that the store has a receipt for; null until it has answered.</summary>
    public Dictionary<string, EProductType>? GetOwnedProducts() =>
        store
            ?.Products.Where(static product => product.hasReceipt)
            .ToDictionary(static product => product.definition.id, static product => product.definition.type);

    /// <summary>The receipt of an open payment does not count until the server has accepted it.</summary>
    public bool HasOwnedProduct(string productId)
    {
        if (Find(productId) is not { hasReceipt: true } product || purchasingProductId == productId)
            return false;
        var payment = unfulfilledPayments.GetValueOrDefault(productId);
        if (payment is null || payment.Receipt != product.receipt)
            return true;
        return payment.Status is PaymentStatus.VERIFIED or PaymentStatus.FULFILLED;
    }

    public string GetOwnedProductsFormatString() =>
        string.Concat(GetOwnedProducts()?.Select(static owned => $"{owned.Key} : {owned.Value}\n") ?? []);

    /// <summary>Calls back, in a later frame, with the lasting products that the server confirms.</summary>
    public void RestorePurchases(Action<List<string>>? restoreCompleted) =>
        MainThread.Post(() => CheckReceipts(restoreCompleted));

    // Asks the server which of the store's receipts are valid. When it cannot be asked, or does not answer, the last list is kept.
    private void CheckReceipts(Action<List<string>>? done)
    {
        if (!MayCheck)
        {
            done?.Invoke(checkProductIds);
            return;
        }
        var requests = RequestsForReceipts();
        if (requests.Count == 0)
            EndCheck(checkProductIds, done);
        var answers = new List<List<string>?>();
        foreach (var request in requests)
            AskForValid(request, valid =>
            {
                // The server was asked for one receipt, so it means that product, whatever name it uses.
                answers.Add(valid is { Count: > 0 } ? [request.ProductId] : valid);
                if (answers.Count < requests.Count)
                    return;
                // An incomplete list would take a product away from the player.
                var isWhole = !answers.Contains(null);
                EndCheck(isWhole ? [.. answers.SelectMany(static each => each!).Distinct()] : null, done);
            });
    }

    /// <summary>Calls back with the products that the server calls valid; with null when it does not answer.</summary>
    private static void AskForValid(CCheckSubPayments request, Action<List<string>?> answered) =>
        APIManager.Instance.Send<CCheckSubPayments, SCheckSubPayments>(
            request,
            reply =>
                answered([
                    .. reply
                        .Subscriptions.Where(static each => each is { ProductId.Length: > 0, RemainingTime: > 0 })
                        .Select(static each => each.ProductId)
                        .Distinct(),
                ]),
            (_, _, _) => answered(null)
        );

    private void EndCheck(List<string>? valid, Action<List<string>>? done)
    {
        DidCheckSubscribeState = valid is not null;
        checkProductIds = valid ?? checkProductIds;
        done?.Invoke(checkProductIds);
    }

    private List<CCheckSubPayments> RequestsForReceipts()
    {
        var requests = new List<CCheckSubPayments>();
        foreach (var product in store?.Products ?? [])
        {
            var id = product.definition.id;
            var isForGood = product.definition.type == EProductType.NONCONSUMABLE;
            var isOwned = isForGood ? product.hasReceipt : IsSubscribed(id);
            if (!isOwned)
                continue;
            var type = isForGood ? PurchaseType.Nonconsumable : PurchaseType.Subscription;
            requests.Add(
                new()
                {
                    ProductId = id,
                    Receipt = product.receipt,
                    PurchaseType = type,
                }
            );
        }
        return requests;
    }

    /// <summary>The subscription while it runs, else null.</summary>
    public SubscriptionInfo? GetAvailableSubscriptionInfo(string productId)
    {
        if (Find(productId) is not { hasReceipt: true, definition.type: EProductType.SUBSCRIPTION } product)
            return null;
        if (!CheckIfProductIsAvailableForSubscriptionManager(product.receipt))
            return null;
        var info = store!.ReadSubscription(product);
        return info is { IsSubscribed: true, IsExpired: false } ? info : null;
    }

    public bool IsSubscribed(string productId) => GetAvailableSubscriptionInfo(productId) is not null;

    /// <summary>Whether a store can read a subscription from this receipt.</summary>
    internal static bool CheckIfProductIsAvailableForSubscriptionManager(string receipt)
    {
        var outer = Parse(receipt);
        if (Text(outer, "Payload") is not { } payload)
            return false;
        return Text(outer, "Store") switch
        {
            "AppleAppStore" or "AmazonApps" or "MacAppStore" or StandInReceipt.Store => true,
            "GooglePlay" => NamesTrials(payload),
            _ => false,
        };

        static bool NamesTrials(string payload)
        {
            var order = Parse(Text(Parse(payload), "json"));
            var terms = Parse(Text(order, "developerPayload"));
            return terms is not null && terms.ContainsKey("is_free_trial") && terms.ContainsKey("has_introductory_price_trial");
        }

        static string? Text(JsonObject? json, string name) =>
            json?[name] is JsonValue value && value.TryGetValue(out string? text) ? text : null;

        static JsonObject? Parse(string? text)
        {
            try
            {
                return JsonNode.Parse(text ?? "null", null, new() { AllowDuplicateProperties = false }) as JsonObject;
            }
            catch (JsonException)
            {
                return null;
            }
        }
    }
}
