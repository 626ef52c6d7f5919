/*
 * Creates the pieces of a lesson step from prefabs and lays them out by its GuideConfig row.
 * AddGuideComponent begins a step: it opens the touch layer, the mask and the delayed prompt, then
 * calls Follow. Follow moves the mask, finger and arrow to the target, and PlaceWords then finds
 * room for the texts through the shared GuideSpace. FollowGently does the same but eases the
 * finger along. Presses on the touch layer and the mask both end in OnTouchMaskEvent.
 */
using Engine;
using Game.Common;
using Game.Config.General;
using static Game.Guide.GuidePiece;

namespace Game.Guide;

// The row of a step gives the places of its pieces; its words then step aside.
public sealed partial class GameGuideWindow
{
    private const float GlideRate = 18;

    private readonly List<GuidePiece> pieces = [];
    private GameGuideTouchAnywhere gameGuideTouchAnywhere = null!;
    private GameGuideMask gameGuideMask = null!;
    private GameGuideTip gameGuideTip = null!;
    private GameGuideBubble gameGuideBubble = null!;
    private GameGuideNpcSay gameGuideNpcSay = null!;
    private GameGuideTapContinue gameGuideTapContinue = null!;
    private GameGuideArrow gameGuideArrow = null!;
    private GameGuideArrow2 gameGuideArrow2 = null!;
    /// <summary>
    /// The areas that the words of this step must keep clear of.
    /// </summary>
    private GuideSpace space = new();

    /// <summary>True while the pelican speaks here, and is therefore hidden at home.</summary>
    public bool IsSpeaking => gameGuideNpcSay is { Node.Active: true, HasHead: true };

    private void CreatePieces()
    {
        gameGuideTouchAnywhere = Create<GameGuideTouchAnywhere>("GuideTouchAnywhere");
        gameGuideMask = Create<GameGuideMask>("GuideMask");
        gameGuideTip = Create<GameGuideTip>("GuideTip");
        gameGuideBubble = Create<GameGuideBubble>("GuideBubble");
        gameGuideNpcSay = Create<GameGuideNpcSay>("GuideNpc");
        gameGuideTapContinue = Create<GameGuideTapContinue>("GuideTapContinue");
        gameGuideArrow = Create<GameGuideArrow>("GuideArrow");
        gameGuideArrow2 = Create<GameGuideArrow2>("GuideArrow2");
        gameGuideTouchAnywhere.OnTouchMaskEvent = OnTouchMaskEvent;
        gameGuideMask.OnTouchMaskEvent = OnTouchMaskEvent;
    }

    private T Create<T>(string name)
        where T : GuidePiece, new()
    {
        var node = GameObject.Instantiate(Resources.Load<GameObject>("Prefabs/" + name)!, Node);
        node.Name = name;
        var piece = node.Add<T>();
        // Pieces start hidden; a step shows just those that its row asks for.
        piece.Hide();
        pieces.Add(piece);
        return piece;
    }

    private void AddGuideComponent(GameObject target, GuideConfig row)
    {
        if (row.IsClickMaskBg)
            gameGuideTouchAnywhere.Show(row.IsClickMaskAlpha, row.IsRaycastLocationInValid);
        if (row.IsAddMask)
            gameGuideMask.ChangeTarget(target, row, isTransparent: lesson?.Beside is not null);
        // A ring has a sound of its own.
        if (!row.IsAddMask || !row.IsCircle1)
            AudioManager.Instance.PlaySound(OpenSound);
        // Called once for a step, as it restarts the delay. Later moves only shift the plate, in
        // PlaceWords.
        if (row.IsAddTapCountinue)
            gameGuideTapContinue.SetTapContinue(row.DelayTapContinue, Pair(row.TapContinuePos));
        // A fresh one for each step, so that no area of the step before pushes the words about.
        space = new GuideSpace();
        Follow(target, row);
        GuideSteps.Appear(row);
    }

    // The finger glides to its new place.
    private void FollowGently(GameObject target, GuideConfig row, float dt)
    {
        // Read first, because Follow puts the finger straight at its goal.
        var from = gameGuideArrow.Node.Position;
        Follow(target, row);
        // The old place keeps a share of exp(-18 * dt): at 60 frames a second about 0.74, so the
        // finger covers some 26% of the way in a frame. Counting by dt keeps the pace alike at
        // other frame rates. The words have already been placed about the goal, not about this
        // point on the way.
        gameGuideArrow.Node.Position = Vector2.Lerp(gameGuideArrow.Node.Position, from, MathF.Exp(-GlideRate * dt));
    }

    private void Follow(GameObject target, GuideConfig row)
    {
        var box = GuideBox.Of(target);
        if (row.IsAddMask)
            gameGuideMask.Follow(target, row);
        if (row.IsArrow)
            gameGuideArrow.ArrowToRectTransform(target, Pair(row.ArrowPos), row.ArrowLeftRight);
        if (row.IsArrow2)
            gameGuideArrow2.ArrowToRectTransform(target, Pair(row.Arrow2Pos), Turn(row.Arrow2Rotation), row.Arrow2Scale);
        // The words are laid out again only when the space agrees to be cleared for the target's
        // middle; otherwise they stay where they are.
        if (space.TryClear(box.Middle))
            PlaceWords(target, box, row);
    }

    private void PlaceWords(GameObject target, GuideBox box, GuideConfig row)
    {
        // Target, hole, finger and arrow are taken before any words are placed, and after Follow
        // has moved them, so that their boxes are current.
        space.Take(row.IsAddMask ? box.With(gameGuideMask.Box) : box);
        if (row.IsArrow)
            space.Take(gameGuideArrow.Box);
        if (row.IsArrow2)
            space.Take(GuideBox.Of(gameGuideArrow2.Node));
        if (row.IsAddText)
            Say(gameGuideTip, row.IsTextScreenAligned, row.TextPos, row.TextContent);
        if (row.IsAddTextBubble)
            Say(gameGuideBubble, row.IsTextBubbleScreenAligned, row.TextBubblePos, row.TextBubbleContent);
        if (row.IsUseNpc)
        {
            // Words from the lesson win; when it gives null, NpcSay falls back to the row's text.
            gameGuideNpcSay.NpcSay(target, row, lesson?.Words?.Invoke());
            space.Place(gameGuideNpcSay.Node, gameGuideNpcSay.Box);
        }
        if (!row.IsAddTapCountinue)
            return;
        // "Tap to continue" hangs on the speaker's bubble, unless its place is on the screen.
        var hangs = row.IsUseNpc && !row.IsTapCountinueScreenAligne;
        // Read after the speaker was placed, since that may have moved its node. With the node at
        // (0, 100), NpcTextPos (50, 200) and TapContinuePos (0, -80), the prompt lands at (50,
        // 220).
        var from = hangs ? gameGuideNpcSay.Node.Position + Pair(row.NpcTextPos) : Vector2.Zero;
        gameGuideTapContinue.SetTipsToLocalPos(from + Pair(row.TapContinuePos));
        // A hanging prompt is not placed by itself, or it could part from its bubble.
        if (!hangs)
            PlacePlate(gameGuideTapContinue.Plate);

        void Say(GameGuideTip tip, bool isScreenAligned, List<int> offset, string text)
        {
            // Aligned to the screen, the offset counts from this window's own place, else from the
            // target's middle.
            if (isScreenAligned)
                tip.SetTipsToWorldPos(Node.WorldPosition, Pair(offset), text);
            else
                tip.SetTipsToRectTransform(target, Pair(offset), text);
            // Comes after the tip is set, because the box is built from the plate's present
            // position.
            PlacePlate(tip.Plate);
        }

        void PlacePlate(GameObject plate) => space.Place(plate, GuideBox.About(plate.CanvasPosition, plate.Size));
    }
}
