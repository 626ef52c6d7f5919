/*
 * Adds debug commands that open either support window or send a typed text without one. The text
 * goes through the model in Gameplay, while the answer is looked for through the ContactUsModel of
 * this namespace, once the sending has succeeded.
 */
using Engine;
using Game.Frame;
using Game.UI;
using static Game.Frame.DebugCfg;

namespace Game.Social;

/// <summary>The way to write to the front desk.</summary>
public sealed class SupportFeature : Feature
{
    public override void Plug(Sockets game) =>
        game.Commands("Account, mail", static () =>
            [
                Closes("Support", static (_, _) => UIManager.Instance.OpenWindow(ContactUsController.Path)),
                Closes("Support of the card game", static (_, _) => UIManager.Instance.OpenWindow(ContactUsWindow.Path)),
                new("Plain message to support\ntext", static (text, _) =>
                    Gameplay.ContactUsModel.Instance.SenMyMessage(text, ContactUsModel.Instance.CheckForAnswer, static () =>
                        Log.Info("It was not sent")
                    )
                ),
            ]
        );
}
