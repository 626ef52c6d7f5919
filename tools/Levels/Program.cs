Console.WriteLine("Levels");
