using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Input;
using SDL;
using static SDL.SDL3;

namespace Engine.Platform;

public sealed unsafe partial class Window
{
    // Nanoseconds: a press that follows a release faster than this was not made by the player.
    private const ulong Bounce = 15_000_000;

    private readonly List<SDL_FingerID> fingers = [];
    private SDL_MouseButtonEvent released;
    private bool isPressed;
    private SDL_Cursor* hand;
    private bool showsHand;

    // The window that is asking the system for events, if one is.
    private static Window? takingEvents;

    private void ShowCursor(bool asHand)
    {
        if (asHand == showsHand)
            return;
        if (hand is null)
            hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
        showsHand = asHand;
        SDL_SetCursor(asHand && hand is not null ? hand : SDL_GetDefaultCursor());
    }

    private void TakeEvents()
    {
        SDL_Event next;
        takingEvents = this;
        while (SDL_PollEvent(&next))
            Take(next);
        takingEvents = null;
        RestWhileUnseen();
    }

    /// <summary>
    /// Windows and macOS give back no event as long as the title bar or an edge is held. Meanwhile they only ask for pictures, and
    /// with each the game goes on.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool GoOnWhileHeld(nint data, SDL_Event* e)
    {
        const int IsHeld = 1;
        if (e->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || e->window.data1 != IsHeld || takingEvents is not { } held)
            return true;
        // What the game does now may ask for events itself.
        takingEvents = null;
        held.FitToPixels();
        held.GoOn(held.pace.Begin(Time.FrameRate));
        takingEvents = held;
        return true;
    }

    // The game has asked something before it closes, maybe in a window that nobody sees.
    private void ShowQuestion()
    {
        if ((SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MINIMIZED) != 0)
            SDL_RestoreWindow(window);
        if (Host.IsPaused)
            SDL_RaiseWindow(window);
    }

    // Tidying would stop the game for a moment while the player uses it.
    private void Wake()
    {
        picturesUntilTidying = 0;
        Renderer.Wake();
    }

    private void Take(in SDL_Event e)
    {
        if (
            e.Type
            is SDL_EventType.SDL_EVENT_MOUSE_MOTION
                or SDL_EventType.SDL_EVENT_FINGER_DOWN
                or SDL_EventType.SDL_EVENT_KEY_DOWN
        )
            Wake();
        switch (e.Type)
        {
            // The desktop has gone, and nobody could answer a question. Only on a Mac this is a wish of the player's: Cmd+Q.
            case SDL_EventType.SDL_EVENT_QUIT when !OperatingSystem.IsMacOS():
                closed = true;
                break;
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                if (Host.MayClose())
                    closed = true;
                else
                    ShowQuestion();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                FitToPixels();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED or SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                place = WindowPlace.Of(window, place);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                wholePictures = Math.Max(wholePictures, 1);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                Host.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Pointer.Cancel();
                Host.Focus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE:
                if (!Pointer.IsDown)
                    Pointer.Leave();
                break;

            // A finger is also reported as a mouse. Only its touch events are used.
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when e.motion.which != SDL_TOUCH_MOUSEID:
                Pointer.Move(Pixel(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN
                when e.button.which != SDL_TOUCH_MOUSEID && e.button.Button == SDLButton.SDL_BUTTON_LEFT && !IsEcho(e.button):
                isPressed = true;
                // Captures the mouse, so that drags go on outside the window.
                SDL_CaptureMouse(true);
                Pointer.Down(Pixel(e.button.x, e.button.y), age: Age(e.button.timestamp));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP
                when e.button.which != SDL_TOUCH_MOUSEID && e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                released = isPressed ? e.button : default;
                isPressed = false;
                SDL_CaptureMouse(false);
                Pointer.Up(Pixel(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var sign = e.wheel.direction == SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
                Pointer.Wheel(Pixel(e.wheel.mouse_x, e.wheel.mouse_y), new Vector2(e.wheel.x, e.wheel.y) * sign);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Pointer.Down(Pixel(e.tfinger), Finger(e.tfinger.fingerID), Age(e.tfinger.timestamp));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Pointer.Move(Pixel(e.tfinger), Finger(e.tfinger.fingerID));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                Pointer.Up(Pixel(e.tfinger), Finger(e.tfinger.fingerID));
                // A finger that was lifted is over no node.
                Pointer.Leave(Finger(e.tfinger.fingerID));
                fingers[Finger(e.tfinger.fingerID)] = default;
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Pointer.Cancel();
                fingers.Clear();
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                TakeKey(e.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Keys.Type(e.text.GetText() ?? "");
                break;
        }
    }

    // A worn switch reports a click twice. Only one press is dropped: after a slow frame, separate clicks seem to have come at once.
    private bool IsEcho(in SDL_MouseButtonEvent press) =>
        press.timestamp - released.timestamp < Bounce && press.x == released.x && press.y == released.y;

    private void TakeKey(in SDL_KeyboardEvent key)
    {
        var isAltReturn = key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;
        if (key.key == SDL_Keycode.SDLK_F11 || isAltReturn)
        {
            if (!key.repeat)
                ToggleFullscreen();
            return;
        }
        // Otherwise holding the back key down would close window after window.
        if (key.repeat && key.key == SDL_Keycode.SDLK_ESCAPE)
            return;
        var name = SDL_GetKeyName(key.key) ?? "";
        if ((key.mod & SDL_Keymod.SDL_KMOD_SHIFT) != 0 && name is "Left" or "Right" or "Home" or "End")
            name = "Shift+" + name;
        if ((key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0)
            name = "Ctrl+" + name;
        Keys.Press(name);
    }

    private int Finger(SDL_FingerID id)
    {
        var place = fingers.IndexOf(id);
        if (place >= 0)
            return place;
        // Takes the first place that a lifted finger has left.
        place = fingers.IndexOf(default);
        if (place < 0)
        {
            place = fingers.Count;
            fingers.Add(default);
        }
        fingers[place] = id;
        return place;
    }

    private static float Age(ulong nanoseconds) => Math.Max(0, (long)(SDL_GetTicksNS() - nanoseconds) / 1e9f);

    private Vector2 Pixel(in SDL_TouchFingerEvent finger) => new(finger.x * width, (1 - finger.y) * height);

    // The window counts from its upper left corner, in units that may be larger than a pixel.
    private Vector2 Pixel(float x, float y)
    {
        var density = SDL_GetWindowPixelDensity(window);
        return new Vector2(x * density, height - y * density);
    }
}
