using System.Text.RegularExpressions;
using Engine;
using Engine.UI;
using Game.UI;
using Protocol;
using Sdk.Core;

namespace Game.Social;

/// <summary>One message of the conversation, in a bubble as large as its text.</summary>
public abstract partial class ContactUsCell : Component
{
    private const float Widest = 560;
    private const float Narrowest = 170;
    private const float Gap = 4;

    private static readonly Vector2 Around = new(48, 58);

    /// <summary>Web addresses become links; nothing else in the text counts as a tag.</summary>
    public static string WithLinks(string text) =>
        Address().Replace(Label.Escape(text), "<link=\"$0\"><color=#176BB5>$0</color></link>");

    public void Show(UserComplainMessage message)
    {
        var bubble = Node.Find("Image")!;
        var text = Node.Find<Label>("Image/Text")!;
        text.Rich = message.MessageType == UserComplainMessage.Types.MessageType.Reply;
        text.Text = text.Rich ? WithLinks(message.Message) : message.Message;
        text.LinkClicked += static link => WebLink.Open(link);
        // A date beyond the calendar, from a wrong clock, is left out.
        text.Node.Find<Label>("Time")!.Text =
            message.CreatedAt < (ulong)DateTimeOffset.MaxValue.AddYears(-1).ToUnixTimeMilliseconds()
                ? Utils.GetTimeStampDateString(message.CreatedAt, "yyyy-MM-dd HH:mm:ss")
                : "";
        Fit(bubble);
        Node.Size = Node.Size with { Y = bubble.Size.Y + Gap };
    }

    /// <summary>Makes a bubble as large as its text.</summary>
    internal static void Fit(GameObject bubble)
    {
        var text = bubble.Find<Label>("Text")!;
        var size = text.Measure(Widest);
        text.Node.Size = new Vector2(Math.Clamp(size.X + 2, Narrowest, Widest), size.Y + 2);
        bubble.Size = text.Node.Size + Around;
    }

    [GeneratedRegex(@"https?://([\w-]+\.)+[\w-]+(/[\w\-./?%&=]*)?", RegexOptions.NonBacktracking)]
    private static partial Regex Address();
}

public sealed class ContactUsMyCellController : ContactUsCell;

public sealed class ContactUsOtherCellController : ContactUsCell;

public sealed class ContactUsMyCellWindow : ContactUsCell;

public sealed class ContactUsOtherCellWindow : ContactUsCell;
