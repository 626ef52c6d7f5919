/*
 * Exercises signing in, binding accounts, inviting, deleting, profiles and personas against a
 * server held in a World. The runner builds a new instance for each test, so no players carry
 * over. Guest gives a device that has already signed in once; Login holds its latest sign-in. Try
 * yields the error code, Ask the typed reply and Send both, while Do is for requests that must
 * succeed. Time moves only when a test changes world.Now.
 */
using static Protocol.ErrorCode;

namespace Server.Tests;

public sealed class AccountTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void ADeviceNeedsItsChecksumAndStaysOnePlayer()
    {
        var one = world.Guest("one");
        var other = world.Guest("other");
        var player = one.Login.PlayerId;

        // The checksum is a genuine one but belongs to another device, so this shows that it is
        // tied to the device id and not merely well formed.
        Assert.Equal(ChecksumError, other.Try(new CLogin { DeviceId = "one", Checksum = other.ByDevice.Checksum }));
        Assert.Equal(ChecksumError, other.Try(new CLogin { DeviceId = "one" }));
        Assert.Equal(player, one.SignIn().PlayerId);
        Assert.NotEqual(player, other.Login.PlayerId);
    }

    [Fact]
    public void ATokenEndsAndIsRenewedUntilTheRefreshTokenEnds()
    {
        var device = world.Guest("one");
        // One millisecond before its end the token still works; at exactly Expire it no longer
        // does.
        world.Now += TimeSpan.FromMilliseconds(device.Login.Expire - 1);
        Assert.Equal((ulong)world.Now.ToUnixTimeMilliseconds(), device.Ask<SHeartBeat>(new CHeartBeat()).Timestamp);
        world.Now += TimeSpan.FromMilliseconds(1);
        Assert.Equal(TokenExpireError, device.Try(new CHeartBeat()));

        device.Do(device.ByRefresh); // This reply is lost.
        // The same refresh token goes out a second time. If its first use spent it, a device that
        // lost the reply could not get back in.
        device.SignIn(device.ByRefresh);
        device.Do(new CHeartBeat());

        world.Now += TimeSpan.FromDays(400);
        Assert.Equal(RefreshTokenExpireError, device.Try(device.ByRefresh));
    }

    [Theory]
    [InlineData(StandInAccount.Social, FacebookAlreadyBindedError, FacebookAuthExpireError)]
    [InlineData(StandInAccount.Second, AppleIdAlreadyBindedError, AppleIdAuthExpireError)]
    public void ABoundAccountBringsThePlayerToAnotherDevice(string service, ErrorCode taken, ErrorCode notAccepted)
    {
        var first = world.Guest("first");
        var second = world.Guest("second");
        var account = StandInAccount.Of(service, "Änne", "word");
        var player = first.Login.PlayerId;
        var social = service == StandInAccount.Social;

        // The bare account id is no proof of ownership; only the token is accepted. Binding the
        // same token twice to the same player succeeds, so a repeated request does no harm.
        Assert.Equal(notAccepted, first.Try(Bind(account.Id)));
        first.Do(Bind(account.Token));
        first.Do(Bind(account.Token));
        Assert.Equal(taken, second.Try(Bind(account.Token)));

        // The first device is signed out, and a wrong password does not bring it back.
        Assert.Equal(player, second.SignIn(Login(StandInAccount.Of(service, " änne", "word"))).PlayerId);
        Assert.Equal(account.Id, BoundId());
        Assert.Equal(TokenExpireError, first.Try(new CHeartBeat()));
        Assert.Equal(RefreshTokenExpireError, first.Try(first.ByRefresh));
        var guess = Login(StandInAccount.Of(service, "Änne", "a guess"));
        // This login goes through Try, so the device id is written by hand; the logins given to
        // SignIn carry none.
        guess.DeviceId = "first";
        Assert.Equal(GmPasswordMismatchError, first.Try(guess));
        // The first device no longer belongs to the player, so a new account there begins another
        // one. A device that still has its guest hands it to the new account, as
        // ANewAccountKeepsTheGuestOfItsDevice shows.
        Assert.NotEqual(player, first.SignIn(Login(StandInAccount.Of(service, "Berta", "word"))).PlayerId);

        second.Do(social ? new CUnbindFacebook() : new CUnbindApple());
        // The order in the tuple matters: SignIn renews second.Login, and BoundId then reads the
        // empty id from it. The player stays reachable through the device alone.
        Assert.Equal((player, ""), (second.SignIn().PlayerId, BoundId()));

        Google.Protobuf.IMessage Bind(string token) =>
            social
                ? new CBindFacebook { FacebookToken = token }
                : new CBindApple { AppleIdentityToken = token, AppleAuthorizationCode = "c" };
        CLogin Login(StandInAccount by) =>
            social
                ? new() { FacebookToken = by.Token }
                : new() { AppleIdentityToken = by.Token, AppleAuthorizationCode = by.AuthorizationCode };
        string BoundId() => social ? second.Login.FacebookId : second.Login.AppleAccountId;
    }

    [Fact]
    public void ANewAccountKeepsTheGuestOfItsDevice()
    {
        var guest = world.Guest("Ann's device").Login.PlayerId;
        // Both calls meet only through the name of the device, which Friend has to form in the
        // same way.
        var login = world.Friend("Ann").Login;
        Assert.Equal((guest, "Ann"), (login.PlayerId, login.FacebookName));
    }

    [Fact]
    public void AnAddressOpensWithItsPasswordOnly()
    {
        var first = world.Guest("first");
        var second = world.Guest("second");
        first.Do(new CBindEmail { Email = "ann@example.org", Password = "right" });

        // The capital letter makes no new address: it counts as the one already bound.
        Assert.Equal(DatabaseDuplicateKeyError, second.Try(new CBindEmail { Email = "Ann@example.org", Password = "mine" }));
        Assert.Equal(
            GmPasswordMismatchError,
            second.Try(
                new CLogin
                {
                    DeviceId = "second",
                    Email = "ann@example.org",
                    Password = "mine",
                }
            )
        );
        Assert.Equal(first.Login.PlayerId, second.SignIn(new() { Email = "ann@example.org", Password = "right" }).PlayerId);
    }

    [Fact]
    public void AnInviterSeesWhoCameUntilThatPlayerIsDeletedAndIsPaidOnce()
    {
        var host = world.Guest("host");
        var guest = world.Guest("guest");
        guest.Do(
            new CCreateProfile
            {
                Profile = new() { Json = "{}", Version = 1 },
            }
        );
        // Reported twice, but Single on the mails and on the rewards fails if the host is paid a
        // second time.
        for (var i = 0; i < 2; i++)
            guest.Do(new CInviteFinished { InviteCode = $"{host.Login.PlayerId}" });
        Assert.Equal(1000u, host.Ask<SListMail>(new CListMail()).Mails.Single().Rewards.Single().RewardValue);
        Assert.Equal(
            new() { PlayerId = guest.Login.PlayerId, Finished = 1 },
            host.Ask<SListInvited>(new CListInvited()).Invited.Single()
        );

        Assert.Equal(ParameterError, guest.Try(new CDeleteAccount()));
        guest.Do(new CDeleteAccount { Confirm = true });

        Assert.Empty(host.Ask<SListInvited>(new CListInvited()).Invited);
        Assert.Equal(TokenExpireError, guest.Try(new CHeartBeat()));
        // The device can come back after the deletion, but it finds no profile, although the guest
        // had created one.
        guest.SignIn();
        Assert.Equal(ProfileNotExistsError, guest.Try(new CGetProfile()));
    }

    [Fact]
    public void AProfileIsReplacedOnlyByWhoeverHasSeenIt()
    {
        var device = world.Guest("one");
        var first = new Profile { Json = "{}", Version = 3 };
        var second = new Profile { Json = $$"""{ "é": "{{new string('x', 5000)}}" }""", Version = 9 };

        Assert.Equal(ProfileNotExistsError, device.Try(new CUpdateProfile { Profile = first }));
        device.Do(new CCreateProfile { Profile = first });
        // Creating the same profile again is accepted, as after a lost reply; only a different one
        // meets ProfileExistsError.
        device.Do(new CCreateProfile { Profile = first });
        Assert.Equal(ProfileExistsError, device.Try(new CCreateProfile { Profile = second }));

        var update = new CUpdateProfile
        {
            Profile = new(second) { Force = true },
            OldVersion = 3,
        };
        Assert.Equal(9UL, device.Ask<SUpdateProfile>(update).Profile.Version);
        // The stored version is now 9, so the same request with OldVersion 3 is refused in spite
        // of Force. The reply carries the stored profile, in which Force is not set, for the
        // client to settle the conflict.
        Assert.Equal((ProfileVersionConflictionError, new SUpdateProfile { Profile = second }), device.Send(update));
        Assert.Equal(
            (ProfileVersionConflictionError, new SGetProfile { Profile = second }),
            device.Send(new CGetProfile { OldVersion = 3 })
        );

        // OldVersion is right in all five cases, so the profile itself is refused: missing,
        // without JSON, with JSON cut short, with an array for an object, or with a version not
        // above the stored 9.
        Assert.All<Profile?>(
            [
                null,
                new() { Version = 10 },
                new() { Json = "{", Version = 10 },
                new() { Json = "[]", Version = 10 },
                new() { Json = "{}", Version = 9 },
            ],
            bad => Assert.Equal(ParameterError, device.Try(new CUpdateProfile { Profile = bad, OldVersion = 9 }))
        );
        Assert.Equal(second, device.Ask<SGetProfile>(new CGetProfile { OldVersion = 9 }).Profile);
        Assert.Equal(ProfileNotExistsError, world.Guest("other").Try(new CGetProfile { OldVersion = 9 }));
    }

    [Fact]
    public void APersonaTakesOnlyWhatIsTheClientsToSay()
    {
        var device = world.Guest("one");
        device.Do(
            new CUpdatePersonas
            {
                Personas = new()
                {
                    PlayerId = 1,
                    DeviceModel = "desk",
                    IapTotal = 999,
                },
            }
        );
        device.SignIn();
        world.Now += TimeSpan.FromDays(1);
        device.SignIn();

        var persona = device.Ask<SGetPersonas>(new CGetPersonas()).Personas;
        // The client's player id and purchase total are ignored, its device model is kept. Three
        // logins are the one by Guest and two by SignIn; the first two share a day, which leaves 2
        // days.
        Assert.Equal(
            (device.Login.PlayerId, "desk", 0UL, 3UL, 2UL),
            (persona.PlayerId, persona.DeviceModel, persona.IapTotal, persona.LoginCount, persona.LoginDays)
        );
        var properties = device.Ask<SGetPlayerProperties>(new CGetPlayerProperties()).PlayerProperties;
        Assert.Equal(($"{persona.PlayerId}", "desk", 3UL), (properties.PlayerId, properties.DeviceModel, properties.LoginCount));
    }
}
