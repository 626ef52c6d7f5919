// Prints a single line and exits; no GameServer is created here.
Console.WriteLine("The game server has no services yet.");
