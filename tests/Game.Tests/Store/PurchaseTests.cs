/*
 * Checks that a purchase gives its goods exactly once, whatever happens to the connection, the
 * store or the game on the way. Start opens a buyer on a folder under root, and the Line passed to
 * it decides how the server's replies fare. KillAtEachStep copies that folder at each new state of
 * a purchase, and every copy is later opened as a game that was killed there. The tests compare
 * coins, revenue and the store's list of owned products, where an owned product means that she was
 * charged and the purchase is not yet confirmed.
 */
using Engine;
using Engine.Data;
using Game.Store;
using Game.Tests.Home;
using Game.UI;
using Protocol;
using Sdk.Core;
using Sdk.Network;
using Sdk.Plugins;
using Sdk.Storage;

namespace Game.Tests.Store;

public sealed class PurchaseTests : IDisposable
{
    private const int Row = 1;
    private const int HotelOffer = 61;
    /// <summary>
    /// The goods and the price belong to row 1 and have to agree with the shop's table.
    /// </summary>
    private const int Goods = 8000;
    private const int Cents = 199;
    private const string Id = "coins_1";

    private readonly string root = Directory.CreateTempSubdirectory("buyer").FullName;

    private string Home => Path.Combine(root, "home");

    private static StorageCommon Common => StorageManager.Instance.GetStorage<StorageCommon>();

    private static StandInStore Store => (StandInStore)SDK.GetInstance().Store;

    public void Dispose()
    {
        // The player's folder is let go first, because its files are to be deleted next.
        PlayerFolder.Open(null);
        Directory.Delete(root, true);
    }

    /// <summary>
    /// The first value is the state of the connection during the purchase, the second the one that
    /// the restarted game meets.
    /// </summary>
    [Theory]
    [InlineData(Line.Good, Line.Good)]
    [InlineData(Line.Good, Line.Gone)]
    [InlineData(Line.GoneAfterPrepare, Line.Gone)]
    [InlineData(Line.VerifyReplyLost, Line.Good)]
    [InlineData(Line.VerifyReplyCut, Line.VerifyReplyLost)]
    [InlineData(Line.FulfilReplyLost, Line.FulfilReplyLost)]
    [InlineData(Line.Doubled, Line.Doubled)]
    public void KilledAtAnyStepThePlayerGetsWhatSheWasChargedForOnce(Line whileBuying, Line atTheNextStart)
    {
        int before;
        List<(string Folder, bool IsCharged)> kills;
        using (var buyer = Start(whileBuying))
        {
            before = Buyer.Coins;
            // This must come before Buy, because it only sets the hooks. The list fills up while
            // she buys.
            kills = KillAtEachStep(buyer);
            buyer.Buy(Row);
        }
        var charged = kills.Count(static kill => kill.IsCharged);
        // Guards the test itself: without enough kills on both sides of the charge, the loop below
        // would prove little.
        Assert.True(charged >= 2 && kills.Count - charged >= 3);

        foreach (var (folder, isCharged) in kills)
        {
            var times = isCharged ? 1 : 0;
            using (var buyer = new Buyer(folder, atTheNextStart))
            {
                buyer.Run(3);
                // With a good connection three seconds must be enough. The folder stands on both
                // sides so that a failure names the kill it belongs to.
                if (atTheNextStart == Line.Good)
                    Assert.Equal((folder, before + times * Goods), (folder, Buyer.Coins));
                buyer.Line = Line.Good;
                // Now the connection is good again and the run is long enough for the game to try
                // by itself. A charged kill must end with 8000 more coins, one purchase and 199
                // cents, and an uncharged one with nothing.
                buyer.Run(95);
                Assert.Equal((folder, before + times * Goods), (folder, Buyer.Coins));
                Assert.Equal((folder, (uint)times), (folder, Common.RevenueCount));
                Assert.Equal((folder, (ulong)(times * Cents)), (folder, Common.RevenueUSDCents));
                var isOwed = Buyer.Purchases.GetOwnedProducts()!.ContainsKey(Id);
                // Only a charged purchase has to be closed. A payment that was prepared but never
                // charged may keep its number.
                var hasOpenPayment = isCharged && Buyer.Purchases.GetPaymentId(Id, out _);
                Assert.False(isOwed || hasOpenPayment, folder + " has left something open");
                // The server must agree as well: nothing is left to fulfil, and its own count of
                // purchases matches.
                Assert.Empty(Ask<CListUnfulfilledPayments, SListUnfulfilledPayments>(buyer).Payments);
                Assert.Equal((ulong)times, Ask<CGetPersonas, SGetPersonas>(buyer).Personas.IapCount);
                Assert.Empty(buyer.Errors);
            }
        }
    }

    [Theory]
    [InlineData(Line.GoneAfterPrepare, true)]
    [InlineData(Line.VerifyReplyLost, false)]
    public void GoodsFollowWhenTheServerIsBackWithoutASecondCharge(Line line, bool buysAgain)
    {
        using var buyer = Start(line);
        var before = Buyer.Coins;
        buyer.Buy(Row);
        // She owns the product in the store's books, so she has been charged, but the goods have
        // not come yet.
        Assert.Equal((before, true), (Buyer.Coins, Buyer.Purchases.IsProductAlreadyOwned(Id)));
        UIManager.Instance.CloseAllOpenWindows();
        buyer.Line = Line.Good;
        if (buysAgain)
            buyer.Buy(Row);
        // Without a second purchase the game has to try again by itself, which takes up to a
        // minute. Buying again must settle the open payment at once and without a new charge, so
        // the revenue still counts one.
        buyer.Run(buysAgain ? 0 : 61);
        Assert.Equal((before + Goods, 1u), (Buyer.Coins, Common.RevenueCount));
    }

    /// <summary>
    /// The cases fail at different points: she cancels, the store declines, the server finds the
    /// receipt cancelled, with and without its last reply, or the server cannot be reached.
    /// </summary>
    [Theory]
    [InlineData("CancelButton", null, StandInReceipt.Outcome.Paid, Line.Good)]
    [InlineData("BuyButton", PurchaseFailureReason.PaymentDeclined, StandInReceipt.Outcome.Paid, Line.Good)]
    [InlineData("BuyButton", null, StandInReceipt.Outcome.Cancelled, Line.Good)]
    [InlineData("BuyButton", null, StandInReceipt.Outcome.Cancelled, Line.FulfilReplyLost)]
    [InlineData("BuyButton", null, StandInReceipt.Outcome.Paid, Line.Gone)]
    public void AFailedPurchaseGivesNothingAndIsNotInTheWayOfTheNext(
        string button,
        PurchaseFailureReason? failure,
        StandInReceipt.Outcome receipt,
        Line line
    )
    {
        using var buyer = Start(Line.Good);
        var before = Buyer.Coins;
        Store.Failure = failure;
        Store.Outcome = receipt;
        buyer.Line = line;
        buyer.Buy(Row, button);
        // The waiting screen must be gone too, or she could not go on playing after the failure.
        Assert.Equal((before, false), (Buyer.Coins, WaitingManager.Instance.IsOpening()));

        UIManager.Instance.CloseAllOpenWindows();
        Store.Failure = null;
        Store.Outcome = StandInReceipt.Outcome.Paid;
        buyer.Line = Line.Good;
        // With a double click.
        StoreModel.Instance.Purchase(Row);
        // The second request comes while the first still waits for her answer. It must be refused,
        // or she could be charged twice.
        Buyer.Purchases.PurchaseProduct(Id, static (success, _, _, _) => Assert.False(success));
        buyer.Answer("BuyButton");
        Assert.Equal(before + Goods, Buyer.Coins);
        Assert.Empty(buyer.Errors);
    }

    [Fact]
    public void GoodsWaitForTheChoiceOfASaveAndADamagedServerFileCostsNone()
    {
        int before;
        using (var buyer = Start(Line.VerifyReplyLost))
        {
            before = Buyer.Coins;
            buyer.Buy(Row);
        }
        // The first buyer is disposed by now, so the files are free. The pattern also catches
        // those that a database keeps beside its main file.
        foreach (var file in Directory.GetFiles(Home, "server.db*"))
            File.WriteAllText(file, "not a database, whatever its name says");
        using var next = new Buyer(Home, Line.Good);
        // This is set before the first run, so that the owed goods cannot be given before she has
        // chosen. Goods put into a save that is then dropped would be lost.
        StorageManager.Instance.InConflict = true;
        next.Run(0.2f);
        Assert.Equal(before, Buyer.Coins);
        StorageManager.Instance.InConflict = false;
        next.Run(95);
        Assert.Equal(before + Goods, Buyer.Coins);
    }

    /// <summary>
    /// One row is sold by the shop and the other by a hotel offer, so Owned counts whichever item
    /// the row gives.
    /// </summary>
    [Theory]
    [InlineData(Row)]
    [InlineData(HotelOffer)]
    public void WhatAKillHasLeftOpenIsHandedOverAtHome(int rowId)
    {
        using var player = new Player();
        var row = StoreModel.Instance.GetShopConfigById(rowId)!;
        var (item, count) = row.Goods[0];
        var before = Owned();
        StoreModel.Instance.Purchase(rowId);
        player.Do("wait-for BuyButton\ntap BuyButton");
        // Stops at the first frame in which the store has charged her, 60 frames or one second at
        // most. A longer step could already hand over the goods and miss the gap.
        for (var frames = 0; frames < 60 && !Buyer.Purchases.IsProductAlreadyOwned(row.Product_id); frames++)
            Host.Frame(1 / 60f);
        Assert.Equal((before, true), (Owned(), Buyer.Purchases.IsProductAlreadyOwned(row.Product_id)));
        player.Kill();
        player.Do("wait 3");
        Assert.Equal(before + count, Owned());
        // The second kill shows that the goods were saved and that nothing is handed over again.
        player.Kill();
        Assert.Equal(before + count, Owned());

        int Owned() => Game.Wallet.CardPlayerModelEx.GetItemCount(item.Id);
    }

    /// <summary>
    /// The three seconds let the start finish, so that the coins read afterwards are a steady value
    /// to compare with.
    /// </summary>
    private Buyer Start(Line line)
    {
        var buyer = new Buyer(Home, line);
        buyer.Run(3);
        return buyer;
    }

    /// <summary>
    /// Returns a list that grows while the buyer buys. It has a copy of her folder for each state in which the game can be
    /// killed.
    /// </summary>
    private List<(string Folder, bool IsCharged)> KillAtEachStep(Buyer buyer)
    {
        var kills = new List<(string Folder, bool IsCharged)>();
        var last = "";
        // The store's books as they last were with the product in them. Null means that she has
        // not been charged yet, and once set it stays set, so all later copies count as charged.
        string? openBooks = null;
        buyer.Moment = () =>
        {
            // A save may still be on its way to the disk, and the copy has to hold what the game
            // has already written.
            Preferences.WaitForSave();
            var books = buyer.StoreBooks;
            // The file is read anew, because a killed game leaves only what is on the disk.
            var preferences = new PreferenceStore(Path.Combine(Home, Preferences.FileName));
            var unfulfilled = preferences.GetString(IAPManager.UNFULFILLED_PAYMENTS_KEY);
            var state = $"{buyer.Served} {books} {unfulfilled} {Buyer.Coins}";
            // Most moments change nothing. Without this check there would be a copy, and later a
            // whole restart, for each of them.
            if (state == last)
                return;
            last = state;
            if (books.Contains(Id))
                openBooks = books;
            else if (openBooks is not null)
            {
                // The same moment, but the store has never heard the confirmation.
                var copy = Kill();
                // The older books put the product back among those she owns, while everything else
                // is already as it is after the confirmation.
                File.WriteAllText(Path.Combine(copy, StandInStore.FileName), openBooks);
            }
            Kill();
        };
        // The game can also be killed within a frame, at everything that the purchase reports.
        BIManager.Instance.Queued += _ => buyer.Moment();
        return kills;

        string Kill()
        {
            // The number of kills so far gives each copy a folder of its own.
            var copy = Path.Combine(root, $"kill {kills.Count}");
            buyer.CopyTo(copy);
            kills.Add((copy, openBooks is not null));
            return copy;
        }
    }

    /// <summary>
    /// Sends a request to the server and runs the game for half a second so that the reply can
    /// arrive. If none comes the result is null in spite of its type, and the caller fails when it
    /// reads it.
    /// </summary>
    private static TReply Ask<TRequest, TReply>(Buyer buyer)
        where TRequest : Google.Protobuf.IMessage, new()
        where TReply : class, Google.Protobuf.IMessage
    {
        TReply? answer = null;
        APIManager.Instance.Send<TRequest, TReply>(new(), reply => answer = reply, null);
        buyer.Run(0.5f);
        return answer!;
    }
}
